/** The way by which a file leaves the app. */

/** Whether the platform has a share sheet that takes such a file. */
export const sharesFile = (file: File) => !!navigator.canShare?.({ files: [file] })

/** Shares the file where the platform can; otherwise, or when that fails, hands it over as a download. */
export async function keepFile(file: File, title?: string): Promise<'shared' | 'cancelled' | 'saving'> {
  if (sharesFile(file)) {
    try {
      await navigator.share({ files: [file], title })
      return 'shared'
    } catch (error) {
      if ((error as Error).name === 'AbortError') return 'cancelled'
    }
  }
  const link = document.createElement('a')
  link.href = URL.createObjectURL(file)
  link.download = file.name
  document.body.append(link)
  link.click()
  setTimeout(() => {
    URL.revokeObjectURL(link.href)
    link.remove()
  }, 1500)
  return 'saving'
}

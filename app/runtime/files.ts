/** Whether this copy of the app has a file that only some have. A development server answers any name with its page. */
export const hasFile = (file: string) =>
  fetch(file, { method: 'HEAD' }).then(
    answer => answer.ok && !answer.headers.get('content-type')?.includes('html'),
    () => false,
  )

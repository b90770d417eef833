/** Sharing as a picture or text. The journey fills these; until then nothing offers them. */
type Sharing = {
  shareCard?: (card: Record<string, unknown>) => void
  shareAyah?: (surah: number, ayah: number) => void
  shareText?: (text: string) => void
}

export const sharing: Sharing = {}

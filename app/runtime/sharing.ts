/** Sharing as a picture or text. The journey fills these; until then nothing offers them. */
type Sharing = {
  shareCard?: (card: Record<string, unknown>) => void
  shareAyah?: (surah: number, ayah: number) => void
  shareText?: (text: string, reference?: string, quran?: boolean) => void
}

export const sharing: Sharing = {}

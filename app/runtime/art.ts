/** The address of a picture. */
export const ART2 = (name: string) => `art/v2/${name}.jpg`

/** The address of its small copy, where `tools/art/thumbs.ts` makes one: to unpack a whole picture takes long. */
export const SMALL = (name: string) => ART2(`small/${name}`)

/** A small square picture at the head of a row. */
export const thumb = (picture: string) =>
  `<span class="thumb" style="background-image:url(${SMALL(picture)})" aria-hidden="true"></span>`

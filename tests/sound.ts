/** A true MP3 file of silence: frames of 1,152 samples at 44.1 kHz, each of 1,044 bytes. */
export function silentMp3(seconds: number) {
  const frame = Buffer.alloc(1044)
  frame.writeUInt32BE(0xfffb_e0c0)
  return Buffer.concat(Array(Math.ceil((seconds * 44_100) / 1152)).fill(frame))
}

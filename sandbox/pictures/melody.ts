const RATE = 8000
const NOTE = 0.5
/** Half tones above the first. */
const notes = [0, 4, 7, 12, 7, 4, 0, 0, 2, 4, 5, 7, 9, 7, 5, 4, 2, 0, 4, 0]

/** Ten seconds of music, as a WAV file. */
export function melody() {
  const size = notes.length * NOTE * RATE
  const file = Buffer.alloc(44 + size)
  file.write('RIFF')
  file.writeUInt32LE(36 + size, 4)
  file.write('WAVEfmt ', 8)
  // How long the format is and what it says: plain samples, one channel, their rate twice, one byte each, 8 bits.
  file.writeUInt32LE(16, 16)
  file.writeUInt16LE(1, 20)
  file.writeUInt16LE(1, 22)
  file.writeUInt32LE(RATE, 24)
  file.writeUInt32LE(RATE, 28)
  file.writeUInt16LE(1, 32)
  file.writeUInt16LE(8, 34)
  file.write('data', 36)
  file.writeUInt32LE(size, 40)
  for (let at = 0; at < size; at++) {
    const time = at / RATE
    const note = notes[Math.floor(time / NOTE)] ?? 0
    const loudness = 1 - (time % NOTE) / NOTE
    file[44 + at] = 128 + 60 * loudness * Math.sin(2 * Math.PI * 262 * 2 ** (note / 12) * time)
  }
  return new Uint8Array(file)
}

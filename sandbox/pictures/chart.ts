/**
 * Draws an organisation chart as SVG text, with each box placed by its index and joined to the
 * leader by a line.
 */
const COLUMN = 290

/** Who stands under whom: the first leads, the others follow in rows of three. */
export function chart(names: string[]) {
  // The leader takes the middle column. Index 5 gets column 1 and row 2, so x 320 and y 350. Rows
  // end there: the picture is 500 high, so seven names fit.
  const boxes = names.map((name, index) => ({
    name,
    x: 30 + (index ? (index - 1) % 3 : 1) * COLUMN,
    y: 70 + Math.ceil(index / 3) * 140,
  }))
  const lines = boxes.map(({ x, y }) => `<path d="M450 100V${y - 30}H${x + 130}V${y}"/>`)
  const plates = boxes.map(
    ({ name, x, y }) =>
      `<rect x="${x}" y="${y}" width="260" height="70" rx="10" fill="#F3ECFD" stroke="#9550ED"/>` +
      `<text x="${x + 130}" y="${y + 42}" text-anchor="middle" font-family="sans-serif" font-size="21">${name}</text>`,
  )
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 900 500"><rect width="900" height="500" fill="#fff"/><g
    fill="none" stroke="#777">${lines.join('')}</g>${plates.join('')}</svg>`
}

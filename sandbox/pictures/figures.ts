/*
 * Draws people, tents, fires, trees and portraits as pieces of SVG text. Standing things are
 * placed by the point where they touch the ground, with negative y going up, so a scene can set
 * them on its ground directly. All variety comes from the random source passed in, which makes a
 * picture repeatable: the same source in the same state gives the same result. Each draw moves
 * that source on, so adding, removing or reordering one changes everything drawn after it.
 */
import type { Random } from '../data/random'

const skins = ['#f1c9a5', '#e0ac7e', '#c98d5e', '#a66e45']
const SHIRT = '#c39a6b'
const CLOTH = '#6b4327'

/** A member in uniform whose feet stand at a point. */
export function member(random: Random, x: number, y: number, height: number) {
  const skin = random.pick(skins)
  const isGirl = random.chance(0.5)
  // The girl's hair is a larger circle behind the face; the boy's is a cap over it, with a brim
  // added last.
  const head = isGirl
    ? `<circle cy="-83" r="17" fill="${CLOTH}"/><circle cy="-82" r="11" fill="${skin}"/>`
    : `<circle cy="-83" r="13" fill="${skin}"/><path d="M-14-88Q0-112 14-88Z" fill="${CLOTH}"/>`
  const brim = `<rect x="-21" y="-92" width="42" height="5" rx="2.5" fill="${CLOTH}"/>`
  const arm = `stroke="${SHIRT}" stroke-width="9" stroke-linecap="round"`
  // The figure is drawn about 100 units high with its feet at 0, so height 130 becomes a scale of
  // 1.3. The lowered right arm is in the list twice and the raised one once, so most people don't
  // wave.
  return `<g transform="translate(${x} ${y}) scale(${height / 100})">
<path d="M-8 0V-36M8 0V-36" stroke="${CLOTH}" stroke-width="12" stroke-linecap="round"/>
<path d="M-16-62L-25-40M16-62L${random.pick(['25-40', '28-80', '25-40'])}" ${arm}/>
<rect x="-18" y="-72" width="36" height="40" rx="12" fill="${SHIRT}"/>
<path d="M-10-71H10L0-50Z" fill="#e5383b"/><path d="M-5-71H5L0-60Z" fill="#fff"/>${head}${isGirl ? '' : brim}</g>`
}

/**
 * Heights vary a little around the given one, so that a row doesn't look like copies of one
 * person.
 */
export const row = (random: Random, count: number, x: number, y: number, gap: number, height: number) =>
  Array.from({ length: count }, (_, index) => member(random, x + index * gap, y, height + random.whole(-8, 8))).join('')

export const tent = (x: number, y: number, width: number, colour: string) => {
  // The given point is the middle of the base. A width of 200 puts the corners at -100 and 100 and
  // the peak 140 above the ground; the right side is then shaded and the opening laid on top.
  const half = width / 2
  return `<g transform="translate(${x} ${y})"><path d="M${-half} 0L0${-width * 0.7}L${half} 0Z" fill="${colour}"/>
<path d="M0${-width * 0.7}L${half} 0H${half * 0.35}Z" fill="#0002"/><path d="M${-half * 0.3} 0L0${-width * 0.45}L${half * 0.3} 0Z" fill="#3b2a20"/></g>`
}

/**
 * Drawn back to front: glow, logs, outer flame, inner flame. Size 100 gives a flame 120 high.
 */
export const fire = (x: number, y: number, size: number) =>
  `<g transform="translate(${x} ${y}) scale(${size / 100})"><circle cy="-30" r="110" fill="#ffb34722"/>
<path d="M-45 0L45-16M45 0L-45-16" stroke="#6b4327" stroke-width="14" stroke-linecap="round"/>
<path d="M0-120C10-80 44-70 38-34 34-12 16-8 0-8S-34-12-38-34C-42-60-12-70 0-120Z" fill="#ff7a1a"/>
<path d="M0-76C6-52 22-46 20-28 18-14 8-10 0-10S-18-14-20-28C-22-44-8-50 0-76Z" fill="#ffd34d"/></g>`

export const tree = (random: Random, x: number, y: number, height: number, colour: string) => {
  // The trunk takes the lower third: a tree 120 high has one 10 wide and 40 high. Both crowns
  // begin lower than its top, so no gap shows between them.
  const trunk = `<rect x="${x - height / 24}" y="${y - height / 3}" width="${height / 12}" height="${height / 3}" fill="#5c4030"/>`
  const [half, top] = [height / 4, y - height]
  return random.chance(0.5)
    ? `${trunk}<path d="M${x} ${top}L${x + half} ${y - height / 4}H${x - half}Z" fill="${colour}"/>`
    : `${trunk}<circle cx="${x}" cy="${y - height * 0.62}" r="${height / 3.4}" fill="${colour}"/>`
}

/**
 * A path that ends in Z is an open mouth: portrait checks for that letter and fills it white,
 * while the other mouths stay mere lines.
 */
const faces = { smile: 'M84 118Q100 134 116 118', calm: 'M88 121Q100 127 112 121', wide: 'M82 116Q100 142 118 116Z' }

/** The portrait of a person, always the same for the same chance. */
export function portrait(random: Random, isWoman: boolean) {
  const skin = random.pick(skins)
  const hair = random.pick(['#2b1d16', '#3a2a20', '#1f1a1a'])
  const scarf = random.pick([CLOTH, '#7d5a3c', '#f3ece2', '#5b3a5e'])
  const behind = random.pick(['#9550ed', '#eb8600', '#16ae26', '#3d8bfd', '#e5598f', '#2aa6a1', '#c9a227', '#6c7a89'])
  const mouth = random.pick(Object.values(faces))
  const covered = `<path d="M100 34C52 34 46 84 50 120 54 164 74 186 100 186S146 164 150 120C154 84 148 34 100 34Z" fill="${scarf}"/>`
  const hat = `<path d="M58 74Q100 6 142 74Z" fill="${CLOTH}"/><rect x="40" y="68" width="120" height="12" rx="6" fill="#58361f"/>`
  const own = `<path d="M56 96C52 40 148 40 144 96 132 66 68 66 56 96Z" fill="${hair}"/>`
  // The chance is drawn for women only, so the same seed runs differently for a man and a woman
  // from here on.
  const isCovered = isWoman && random.chance(0.6)
  // Placed before the body and the face in the picture, so that long hair falls behind them.
  const long = isWoman && !isCovered ? `<path d="M54 90Q40 170 70 172H130Q160 170 146 90Z" fill="${hair}"/>` : ''
  const glasses = random.chance(0.2)
    ? '<path d="M72 96a11 11 0 1 0 22 0a11 11 0 1 0-22 0M106 96a11 11 0 1 0 22 0a11 11 0 1 0-22 0M94 96H106" fill="none" stroke="#333" stroke-width="3"/>'
    : ''
  // The parts are listed back to front. Under a scarf the face is smaller, 36 by 44 instead of 43
  // by 50, so that the cloth frames it, and neither hat nor hair is drawn; the draw that chooses
  // between those two is then skipped as well.
  return `<svg xmlns="http://www.w3.org/2000/svg" width="200" height="200" viewBox="0 0 200 200">
<rect width="200" height="200" fill="${behind}"/><circle cx="160" cy="40" r="70" fill="#fff2"/>${long}
<path d="M20 200Q30 152 100 150T180 200Z" fill="${SHIRT}"/>${isCovered ? covered : `<rect x="84" y="126" width="32" height="36" rx="14" fill="${skin}"/>`}
<path d="M66 158L100 200L134 158L100 172Z" fill="#e5383b"/><ellipse cx="100" cy="98" rx="${isCovered ? 36 : 43}" ry="${isCovered ? 44 : 50}" fill="${skin}"/>
${isCovered ? '' : random.chance(0.4) ? hat : own}
<circle cx="83" cy="96" r="5" fill="#2b1d16"/><circle cx="117" cy="96" r="5" fill="#2b1d16"/>${glasses}
<path d="${mouth}" fill="${mouth.endsWith('Z') ? '#fff' : 'none'}" stroke="#8a3b2e" stroke-width="4" stroke-linecap="round"/></svg>`
}

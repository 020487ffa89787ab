/*
 * Composes landscape pictures for a theme, and emblems, as SVG text. A scene is painted on a field
 * of 800 by 600 from back to front: sky, sun or moon, clouds or stars, two ranges of hills, trees,
 * ground, and the theme's subject. A view box then cuts a frame from that field, so subjects keep
 * the same coordinates in each format. All choices come from the random source passed in, and
 * their order is part of the result: the same seed gives the same picture only while the draws
 * stay in sequence.
 */
import type { Random } from '../data/random'
import type { Theme } from '../data/texts'
import { fire, member, row, tent, tree } from './figures'

/**
 * The sky runs from the first colour at the top to the second; the first hills are the far ones.
 * isDark puts stars in place of clouds and makes the sun a smaller, paler moon.
 */
type Light = { sky: [string, string]; hills: [string, string]; ground: string; leaf: string; isDark?: boolean }
const lights: Record<string, Light> = {
  morning: { sky: ['#ffc48a', '#fff0d2'], hills: ['#a9c5a0', '#6fa287'], ground: '#8cba63', leaf: '#3f7d54' },
  noon: { sky: ['#6ec1f0', '#dff4fc'], hills: ['#8cc0a8', '#56997a'], ground: '#86c05c', leaf: '#2f7d4f' },
  mist: { sky: ['#b4c8d2', '#f0f5f6'], hills: ['#a5bbbb', '#7c9c96'], ground: '#8fb07f', leaf: '#55806a' },
  dusk: {
    sky: ['#5a4a90', '#ffa07a'],
    hills: ['#5c4a80', '#41386a'],
    ground: '#4d7156',
    leaf: '#2e4f45',
    isDark: true,
  },
  night: {
    sky: ['#101a3c', '#3a4a7c'],
    hills: ['#22315c', '#182549'],
    ground: '#24463d',
    leaf: '#16352f',
    isDark: true,
  },
}
/**
 * Also the colours of rucksacks, confetti and emblems, so a change here reaches those too.
 */
const tents = ['#eb8600', '#9550ed', '#2f8f5b', '#d9433f', '#2f79c9', '#e0b13a']
const POLE = 'stroke="#a9743f" stroke-width="10" stroke-linecap="round"'
/**
 * The point is the foot of the pole. The cloth hangs to the right of its top in two stripes, each
 * 92 by 30.
 */
const flag = (x: number, y: number, height: number) =>
  `<path d="M${x} ${y}V${y - height}" stroke="#d8d8d8" stroke-width="7"/><path d="M${x} ${y - height}h92v30h-92Z" fill="#e5383b"/><path d="M${x} ${y - height + 30}h92v30h-92Z" fill="#fff"/>`
const box = (x: number, y: number, width: number, height: number, colour: string, more = '') =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" fill="${colour}" ${more}/>`

/** What stands in the middle of each picture. The ground begins at 420 of 600. */
const subjects: Record<Theme, (random: Random) => string> = {
  kemah: (r) =>
    tent(230, 500, r.whole(170, 220), r.pick(tents)) +
    tent(440, 470, r.whole(130, 170), r.pick(tents)) +
    tent(620, 520, r.whole(190, 240), r.pick(tents)) +
    row(r, r.whole(1, 3), 330, 560, 64, 110),
  // The people come first in the text, so the fire burns in front of them.
  api: (r) => row(r, 5, 150, 500, 125, 120) + fire(400, 560, 130),
  tali: (r) =>
    `<path d="M250 540L400 190L550 540M400 540V190M300 420H500M330 350H470" ${POLE} fill="none"/>` +
    '<path d="M388 205h24M290 420h22M488 420h22M322 350h20M460 350h20" stroke="#f4ead5" stroke-width="14"/>' +
    row(r, 2, 180, 560, 440, 130),
  // The rope ends at 400, where the pot's rim begins, so the two have to move together.
  masak: (r) =>
    fire(400, 540, 90) +
    `<path d="M290 550L400 290L510 550M400 290V400" ${POLE} fill="none"/><path d="M345 400h110v44a55 40 0 0 1-110 0Z" fill="#3d4347"/>` +
    '<path d="M380 380q-14-24 0-44t0-40M420 380q-14-24 0-44" stroke="#fff8" stroke-width="7" fill="none"/>' +
    row(r, 2, 210, 560, 390, 130),
  // Each cross is two boxes with a common centre: 48 by 14 from 376, 330 and 14 by 48 from 393,
  // 313 both have theirs at 400, 337.
  p3k: (r) =>
    tent(400, 500, 330, '#f6f6f2') +
    box(376, 330, 48, 14, '#16ae26') +
    box(393, 313, 14, 48, '#16ae26') +
    row(r, 3, 190, 560, 90, 125) +
    box(540, 510, 100, 60, '#fff', 'rx="8"') +
    box(582, 522, 16, 36, '#16ae26') +
    box(572, 532, 36, 16, '#16ae26'),
  tanam: (r) =>
    Array.from({ length: 6 }, (_, i) => {
      // Every second plant stands 50 lower, which gives two staggered rows: the fourth, with i =
      // 3, is at 456, 550.
      const [x, y] = [120 + i * 112, 500 + (i % 2) * 50]
      return `<ellipse cx="${x}" cy="${y}" rx="34" ry="10" fill="#7a5233"/><path d="M${x} ${y}v-48m0 14q-26-4-28-26q26 0 28 26m0-12q24-4 28-28q-28 2-28 28" stroke="#2f8f3f" stroke-width="5" fill="#57c04f"/>`
    }).join('') + row(r, 3, 180, 480, 210, 125),
  upacara: (r) => flag(400, 470, 330) + row(r, 6, 110, 560, 116, 120),
  // Each walker stands 18 higher than the one before, as if climbing. The rucksack moves along:
  // for i = 2 the feet are at 410, 494 and the rucksack at 376, 419, drawn after its owner.
  jelajah: (r) =>
    `<path d="M0 600Q200 440 420 470T800 400V600Z" fill="#0002"/>` +
    [150, 280, 410, 540]
      .map((x, i) => `${member(r, x, 530 - i * 18, 120)}${box(x - 34, 455 - i * 18, 20, 42, r.pick(tents), 'rx="7"')}`)
      .join('') +
    `<path d="M640 470v-110m-46 18h104l18 16l-18 16h-104Z" stroke="#7a5233" stroke-width="9" fill="#c99a5b"/>`,
  // Turned around 400, 440, the middle of the sheet, so it stays in place whatever the angle. The
  // compass is outside the group and remains upright.
  peta: (r) =>
    `<g transform="rotate(${r.whole(-8, 8)} 400 440)">${box(170, 320, 460, 240, '#f6ecd0', 'rx="10"')}
<path d="M190 500q90-120 180-50t160-80t90 10M190 440q90-90 170-40t150-60M200 380q60-40 130-20" stroke="#8dbb77" stroke-width="5" fill="none"/>
<path d="M220 530L340 420L470 470L590 350" stroke="#e5383b" stroke-width="6" stroke-dasharray="16 12" fill="none"/></g>
<circle cx="560" cy="500" r="70" fill="#fff" stroke="#b08a3e" stroke-width="12"/><path d="M560 446L576 500H544Z" fill="#e5383b"/><path d="M560 554L576 500H544Z" fill="#51606b"/>`,
  // The roof reaches down to 340 and the walls begin at 330, so the overlap hides the seam.
  bakti: (r) =>
    box(260, 330, 280, 180, '#f2d7a6') +
    `<path d="M230 340L400 230L570 340Z" fill="#c0563b"/>` +
    box(370, 420, 60, 90, '#8a5a36') +
    box(290, 380, 50, 50, '#9fd3ea') +
    box(460, 380, 50, 50, '#9fd3ea') +
    row(r, 2, 170, 560, 90, 125) +
    row(r, 2, 560, 560, 90, 125) +
    box(360, 530, 80, 44, '#b8854f', 'rx="4"'),
  // The feet stand at 480, 440 and 500, the tops of the three steps; changing a step means moving
  // its winner as well.
  lomba: (r) =>
    box(230, 480, 110, 70, '#d0d4d8') +
    box(345, 440, 110, 110, '#f1c232') +
    box(460, 500, 110, 50, '#cd8f5a') +
    member(r, 285, 480, 130) +
    member(r, 400, 440, 140) +
    member(r, 515, 500, 130) +
    Array.from({ length: 26 }, () =>
      box(r.whole(60, 740), r.whole(60, 400), 12, 7, r.pick(tents), `transform="rotate(${r.whole(0, 20)})"`),
    ).join(''),
  // The raft is drawn last: its upper log is 10 thick around 525, so its edge meets the feet at
  // 520.
  sungai: (r) =>
    '<path d="M0 450Q200 430 400 452T800 440V600H0Z" fill="#3f9fd0"/><path d="M40 500h90m120 40h120m90-50h110m90 60h80" stroke="#fff7" stroke-width="6" stroke-linecap="round"/>' +
    row(r, 3, 320, 520, 80, 120) +
    `<path d="M250 525H550M262 541H538" ${POLE}/>`,
}

/**
 * The first format is listed twice to make it more frequent.
 */
const formats: [number, number][] = [
  [800, 600],
  [800, 600],
  [800, 450],
  [600, 600],
  [480, 600],
]

/** A view of what a post tells about: another hour, other hills and other people for each number. */
export function scene(random: Random, about: Theme) {
  // A campfire needs the dark, and other themes never get the night. Each name must be a key of
  // lights, because the cast below would hide a missing one.
  const hours = about === 'api' ? ['night', 'dusk'] : ['morning', 'noon', 'noon', 'mist', 'dusk']
  const { sky, hills, ground, leaf, isDark } = lights[random.pick(hours)] as Light
  // A wavy line across the field whose shape is closed along the bottom at 600, so a nearer range
  // covers the one behind it. The offsets make the slopes uneven.
  const hill = (y: number, colour: string) => {
    const [a, b, c] = [random.whole(-90, 60), random.whole(-120, 60), random.whole(-110, 50)]
    const peak = random.whole(180, 360)
    return `<path d="M0 ${y + a}Q${peak / 2} ${y - 150 + b} ${peak} ${y}T${peak + 270} ${y + c / 2}T800 ${y + b / 2}V600H0Z" fill="${colour}"/>`
  }
  const above = isDark
    ? Array.from(
        { length: 24 },
        () =>
          `<circle cx="${random.whole(0, 800)}" cy="${random.whole(0, 260)}" r="${random.whole(1, 3)}" fill="#fff"/>`,
      ).join('')
    : Array.from({ length: random.whole(1, 3) }, () => {
        const [x, y] = [random.whole(60, 700), random.whole(40, 180)]
        return `<path d="M${x} ${y}h110a26 26 0 0 0-18-44a40 40 0 0 0-70-4a26 26 0 0 0-22 48Z" fill="#fffc"/>`
      }).join('')
  // All three positions are drawn before one is picked. Two of them lie near the edges, so most
  // trees leave the middle to the subject.
  const trees = Array.from({ length: random.whole(5, 9) }, () =>
    tree(
      random,
      random.pick([random.whole(0, 150), random.whole(0, 800), random.whole(650, 800)]),
      random.whole(425, 450),
      random.whole(90, 190),
      leaf,
    ),
  )
  // Nobody holds the camera the same way twice.
  const [width, height] = random.pick(formats)
  // The share of the frame that is shown, so a smaller number looks closer: 0.75 of 800 by 600
  // shows 600 by 450 at the full picture size.
  const zoom = random.pick([1, 1, 0.9, 0.75])
  // Centred, then moved sideways by an amount that grows with the room left over: nothing at zoom
  // 1, the full draw of up to 20 at 0.75. A frame 800 wide at 0.75 starts at 100, give or take 20,
  // so it never leaves the field.
  const left = (800 - width * zoom) / 2 + random.whole(-20, 20) * (1 - zoom) * 4
  // Nine tenths of the spare height are cut from the top, since the subjects stand low: 450 of 600
  // gives a start at 135 and an end at 585.
  const view = `${Math.round(left)} ${Math.round((600 - height * zoom) * 0.9)} ${width * zoom} ${height * zoom}`
  // The sun, the hills and the subject make their draws while this text is put together, so moving
  // one of them changes more than the layering.
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="${view}">
<linearGradient id="sky" x2="0" y2="1"><stop stop-color="${sky[0]}"/><stop offset=".75" stop-color="${sky[1]}"/></linearGradient>
<rect width="800" height="600" fill="url(#sky)"/><circle cx="${random.whole(80, 720)}" cy="${random.whole(70, 190)}" r="${isDark ? 34 : 46}" fill="${isDark ? '#f6f1d5' : '#fff3b8'}"/>
${above}${hill(330, hills[0])}${hill(390, hills[1])}${trees.join('')}<path d="M0 430Q400 400 800 430V600H0Z" fill="${ground}"/>${subjects[about](random)}</svg>`
}

/**
 * The last sign has a second outline inside the first, which becomes a hole through the even-odd
 * filling in emblem.
 */
const signs = [
  'M100 52L114 86L150 88L122 110L132 146L100 126L68 146L78 110L50 88L86 86Z',
  'M100 50L150 144H50Z',
  'M100 48C112 84 142 92 136 124 130 148 70 148 64 124 58 96 90 88 100 48Z',
  'M60 140C60 80 100 60 146 56 144 104 124 144 60 140Z',
  'M100 50a46 46 0 1 0 .1 0M100 70L112 100L100 130L88 100Z',
]

/** An emblem or badge: round for what was earned, a shield for a body. */
export function emblem(random: Random, isShield: boolean) {
  const colour = random.pick(tents)
  // The round edge is one arc that ends 0.1 beside its start, because an arc whose ends coincide
  // isn't drawn at all. With radius 92 from a top at 8, its centre is at 100.
  const edge = isShield
    ? 'M100 10L180 36V104C180 150 140 178 100 192C60 178 20 150 20 104V36Z'
    : 'M100 8a92 92 0 1 0 .1 0Z'
  return `<svg xmlns="http://www.w3.org/2000/svg" width="200" height="200" viewBox="0 0 200 200">
<path d="${edge}" fill="${colour}" stroke="#f4d58a" stroke-width="10"/><path d="${random.pick(signs)}" fill="#fff" fill-rule="evenodd"/></svg>`
}

import type { HostInstance } from 'react-native'
import { painted } from '@/utils/utility'

const active = () => document.activeElement as HTMLElement
/** A place, and what it stands in with the number that it has there, from the inside out. */
type Spot = { place: HTMLElement; frames: { frame: HTMLElement; index: number }[] }
/** Where the focus has been last in each page and dialog. */
const spots = new WeakMap<HTMLElement, Spot>()
/** The open dialogs, which stand above the page. */
const layers: HTMLElement[] = []
let page: HTMLElement | undefined
/** What had the focus last, and what was pressed last, which not every browser gives it to. */
let focused: HTMLElement | undefined
let pressed: HTMLElement | undefined
/** Whoever has just come to a page or a dialog waits for a place there. */
let isExpected = false
let hasTurned = false
let isDue = false
/** A browser reads the first page by itself, and that one is not to wait for anything. */
let isUsed = false
let isKeyed = false

const top = () => layers.at(-1) ?? page
const isIn = (area: HTMLElement | undefined, place: Element | null = active()) => !!area && area.contains(place)
const isField = (place: EventTarget | null) =>
  place instanceof Element && place.matches('input, textarea, [contenteditable]')

/** Whether somebody uses keys: then a field may take the focus, which brings up the keyboard of a phone. */
export const isByKey = () => isKeyed

function takes(place: HTMLElement) {
  place.focus({ preventScroll: true })
  return active() === place
}

/** A heading, or a part of the page as a whole: it is read, and the keys go on from there. */
function takesText(text: HTMLElement) {
  text.tabIndex = -1
  text.style.outline = 'none'
  return takes(text)
}

/** Goes on where somebody has been. */
function returns(area: HTMLElement, isBack: boolean) {
  const spot = spots.get(area)
  if (!spot) return false
  if (isIn(area, spot.place)) return (isKeyed || !isBack || !isField(spot.place)) && takes(spot.place)
  return !spot.place.matches('h1') && takesNext(spot)
}

/** What has gone leaves the focus to what stands there now, but to no button: that would do something else. */
function takesNext({ frames }: Spot) {
  const { frame, index = 0 } = frames.find(({ frame }) => frame.isConnected) ?? {}
  const next = frame?.children[Math.min(index, frame.children.length - 1)] as HTMLElement | undefined
  // An empty one would say nothing.
  if (!frame || !next || !textsIn(next).length) return false
  const title = next.querySelector('h1')
  return title ? takesText(title) : takesPart(next.matches(INPUT) ? frame : next)
}

/** Not every browser finds a name for a part as a whole: while it has the focus, it is called by what it shows. */
function takesPart(part: HTMLElement) {
  if (part.hasAttribute('aria-label')) return takesText(part)
  if (!part.hasAttribute('role')) part.setAttribute('role', 'group')
  part.setAttribute('aria-label', [...new Set(textsIn(part))].slice(0, ENOUGH).join(', '))
  part.addEventListener('blur', () => part.removeAttribute('aria-label'), { once: true })
  return takesText(part)
}

/** A row has no more texts than that, and a long list is not to be read to its end. */
const ENOUGH = 8

/** What a screen reader finds in it. */
function textsIn(part: Element): string[] {
  if (part.getAttribute('aria-hidden') === 'true') return []
  const text = part.getAttribute('aria-label') ?? (part.matches('[dir]') && part.textContent)
  return text ? [text] : [...part.children].flatMap(textsIn)
}

/** Begins with the search or the chosen entry of a menu for those who use keys, otherwise with the dialog itself. */
function takesFirst(layer: HTMLElement) {
  const entries = ['[role=searchbox]', '[aria-selected=true]', '[role=menuitem], [role=option]']
  const first = isKeyed && entries.map((entry) => layer.querySelector<HTMLElement>(entry)).find((entry) => !!entry)
  return (first && takes(first)) || takesText(layer)
}

function settle() {
  isDue = false
  const area = top()
  if (!area?.isConnected) return
  const isBack = hasTurned && area === page
  isExpected = false
  if (area === page) hasTurned = false
  if (isIn(area)) return
  if (returns(area, isBack)) return
  isExpected = !(area === page ? [...area.querySelectorAll('h1')].some(takesText) : takesFirst(area))
}

function settleSoon() {
  if (isDue) return
  isDue = true
  // By then a browser knows where everything stands, which it would have to find out twice.
  painted().then(settle)
}

function enter(area?: HTMLElement) {
  // A field that takes the focus by itself has done so by now.
  if (area && isIn(area)) remember(area, active())
  isExpected = true
  settleSoon()
}

/** The page on top has the focus where it was left, or at its heading. */
export function enterPage(opened: HTMLElement) {
  start()
  page = opened
  if (!isUsed) return
  hasTurned = true
  enter(opened)
}

/** A dialog has the focus until it is covered or closed. */
export function enterLayer(layer: HTMLElement) {
  start()
  name(layer, pressed)
  layers.push(layer)
  enter(layer)
  return () => {
    layers.splice(layers.indexOf(layer), 1)
    enter()
  }
}

let described = 0
/** By its heading, or by what has opened it. What only has people wait says so itself. */
function name(layer: HTMLElement, opener?: HTMLElement) {
  // A heading may be no more than "Konfirmasi": what is asked stands below it.
  const about = layer.querySelector('h1 + [dir]')
  if (about) {
    about.id = `about-${++described}`
    layer.setAttribute('aria-describedby', about.id)
  }
  if (layer.hasAttribute('aria-label')) return
  const title = layer.querySelector('h1') ?? (layer.querySelector(INPUT) ? opener : undefined)
  if (title) layer.setAttribute('aria-label', textsIn(title).join(', '))
}

const INPUT = 'input, textarea, [contenteditable], [tabindex="0"], button'

/** Brings the focus to a field, also where a dialog covers it for another moment. */
export function focusOn(view: HostInstance | null) {
  const area = top()
  const frame = view as unknown as HTMLElement | null
  const field = frame?.matches(INPUT) ? frame : frame?.querySelector<HTMLElement>(INPUT)
  if (!field || takes(field)) return
  const below = [...layers, page].findLast((other) => other !== area && isIn(other, field))
  if (below) remember(below, field)
}

function remember(area: HTMLElement, place: HTMLElement) {
  const frames: Spot['frames'] = []
  for (let part = place; part !== area; ) {
    const frame = part.parentElement as HTMLElement
    frames.push({ frame, index: [...frame.children].indexOf(part) })
    part = frame
  }
  spots.set(area, { place, frames })
}

/** Goes on at a text, such as the title of the next step. */
export const readOn = (view: HostInstance | null) => view && takesText(view as unknown as HTMLElement)

const STEPS: Record<string, number> = { PageDown: 1, PageUp: -1, ' ': 1 }

/** Keys that turn the page reach only what holds the focus, and a heading may stand outside of what scrolls. */
function turn(event: KeyboardEvent) {
  const { key, shiftKey, target } = event
  const step = STEPS[key]
  const area = top()
  if (!step || !area || !(target as HTMLElement).matches('h1, body')) return
  const scrolls = (one: HTMLElement) =>
    one.scrollHeight > one.clientHeight && /auto|scroll/.test(getComputedStyle(one).overflowY)
  const scrolled = [...area.querySelectorAll('div')].find(scrolls)
  if (!scrolled || scrolled.contains(target as HTMLElement)) return
  event.preventDefault()
  scrolled.scrollBy({ top: step * (shiftKey ? -0.9 : 0.9) * scrolled.clientHeight })
}

/** A heading may come late, and what has the focus may go. */
function watch() {
  if (isUsed) return
  isUsed = true
  new MutationObserver(() => {
    const area = top()
    if (!area?.isConnected) return
    const isGone = active() === document.body && focused?.isConnected === false
    if (isGone || (isExpected && !isIn(area))) settleSoon()
  }).observe(document.body, { childList: true, subtree: true })
}

let hasStarted = false

function start() {
  if (hasStarted) return
  hasStarted = true
  const listen = (type: string, on: (event: Event) => void) => document.addEventListener(type, on, true)
  listen('pointerdown', () => {
    isKeyed = false
  })
  const notePressed = (target: EventTarget | null) => {
    pressed = (target as HTMLElement).closest<HTMLElement>('[tabindex], button') ?? undefined
  }
  listen('keydown', (event) => {
    const press = event as KeyboardEvent
    if (press.key === 'Enter') notePressed(press.target)
    // The keyboard of a phone presses keys, too.
    if (press.key === 'Tab' || !isField(press.target)) isKeyed = true
    watch()
    turn(press)
  })
  listen('click', ({ target }) => {
    notePressed(target)
    watch()
  })
  listen('focusin', ({ target }) => {
    focused = target as HTMLElement
    const area = top()
    if (area && area !== focused && isIn(area, focused)) remember(area, focused)
  })
}

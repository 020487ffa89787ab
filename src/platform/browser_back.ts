const { history } = window
const { go, pushState, replaceState } = history
/** By then a way through the history has been gone, or there was none to go. A phone that is busy drawing takes longer. */
const whenOver = (call: () => void, turns = 10) => setTimeout(() => (turns ? whenOver(call, turns - 1) : call()), 100)

/** What takes the browser's back button, the topmost last. */
const holders: (() => void)[] = []
/** Where the app itself is still on its way through the history: the pages wait for that. */
const moves = new Set<object>()
let isReturning = false

/** The places in the history are numbered: this is where the open page stands. */
let place: number = history.state?.place ?? 0
/** Where it stood, while the pages hear that the browser has gone elsewhere. */
let left: number | undefined
history.pushState = (state, ...rest) => pushState.call(history, { ...state, place: ++place }, ...rest)
history.replaceState = (state, ...rest) =>
  replaceState.call(history, { ...state, place: history.state?.place ?? place }, ...rest)

// From the first page a browser leaves the app without a word, whatever stands open: so there is a place below it.
if (!history.state || history.state.isBelow) {
  history.replaceState({ isBelow: true, isFirst: history.length === 1 }, '')
  history.pushState(null, '')
}

history.go = (by) => {
  const move = {}
  moves.add(move)
  whenOver(() => moves.delete(move))
  go.call(history, by)
}

// This has to hear of it before the pages do, which begin to listen when the app is drawn.
window.addEventListener('popstate', (event) => {
  const { isBelow, isFirst, place: reached = place - 1 } = history.state ?? {}
  const onBack = holders.at(-1)
  const [move] = moves
  if (move) moves.delete(move)
  if (!isReturning && !isBelow && (move || !onBack)) {
    left = place
    place = reached
    setTimeout(() => {
      left = undefined
    })
    return
  }
  event.stopImmediatePropagation()
  const hasReturned = isReturning
  isReturning = !hasReturned && (!!onBack || isFirst)
  // What is left may close or open pages, and has to find the history in its place.
  if (hasReturned) return onBack?.()
  const way = isReturning ? place - reached : -1
  // Browsers ignore it while they are still going back.
  setTimeout(() => go.call(history, way))
})

/** Takes the browser's back button for what stands above the pages, until it is stopped. The page below stays. */
export function holdBrowserBack(onBack: () => void) {
  holders.push(onBack)
  return () => void holders.splice(holders.indexOf(onBack), 1)
}

/** Leads back to the open page, should it stay. Once the browser has loaded it anew, the pages no longer know the way. */
export function notePlace() {
  const own = left ?? place
  return () => {
    const way = own - place
    if (!way) return
    isReturning = true
    place = own
    go.call(history, way)
  }
}

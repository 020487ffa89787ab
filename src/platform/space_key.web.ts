type KeyPress = { key: string; target: unknown; currentTarget: unknown; preventDefault(): void }

const STEPS: Record<string, number> = { ArrowUp: -1, ArrowLeft: -1, ArrowDown: 1, ArrowRight: 1 }
/** What keeps together those among which the arrow keys move. */
const GROUPS: Record<string, string> = { tab: 'tablist', radio: 'radiogroup', menuitem: 'menu', option: 'listbox' }

/** The space key presses buttons by itself; what a person chooses or switches answers it, too. */
export function answerKeys(event: KeyPress) {
  const element = event.currentTarget as HTMLElement
  if (event.target !== element) return
  if (event.key in STEPS) move(event, element)
  if (event.key !== ' ' || element.getAttribute('role') === 'button') return
  event.preventDefault()
  element.click()
}

/** Chooses nothing yet: that may ask the back end, or count as an answer. */
function move(event: KeyPress, element: HTMLElement) {
  const role = element.getAttribute('role') ?? ''
  const group = element.closest(`[role=${GROUPS[role] ?? 'none'}]`)
  if (!group) return
  event.preventDefault()
  const all = [...group.querySelectorAll<HTMLElement>(`[role=${role}]:not([aria-disabled=true])`)]
  all[all.indexOf(element) + (STEPS[event.key] ?? 0)]?.focus()
}

/** The space key presses buttons by itself; what a person chooses or switches answers it, too. */
export function pressWithSpace(event: {
  key: string
  target: unknown
  currentTarget: unknown
  preventDefault(): void
}) {
  const element = event.currentTarget as HTMLElement
  if (event.key !== ' ' || event.target !== element || element.getAttribute('role') === 'button') return
  event.preventDefault()
  element.click()
}

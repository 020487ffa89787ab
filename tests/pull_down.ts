import { fireEvent } from '@testing-library/react'

/** A finger that pulls down what stands at the top. */
export function pullDown(element: Element) {
  const at = (pageY: number) => {
    const touches = [{ identifier: 1, target: element, pageX: 0, pageY }]
    return { touches, changedTouches: touches }
  }
  fireEvent.touchStart(element, at(0))
  fireEvent.touchMove(element, at(300))
  fireEvent.touchEnd(element, { ...at(300), touches: [] })
}

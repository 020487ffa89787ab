// @vitest-environment jsdom
import { act, fireEvent, screen } from '@testing-library/react'
import { useState } from 'react'
import { expect, it, vi } from 'vitest'
import { OrderedRows } from '@/components/forms/ordered_rows'
import { ProgressBar } from '@/components/label/progress_bar'
import { show } from './show'

/**
 * Filled in when Names is drawn, so that a test can change the list from outside, as an answer
 * from elsewhere would.
 */
let setNames = (_: { id: number; name: string }[]) => {}
function Names() {
  const [rows, setRows] = useState(['Ani', 'Budi', 'Citra'].map((name, id) => ({ id, name })))
  setNames = setRows
  return <OrderedRows rows={rows} title={({ name }) => name} onOrdered={setRows} />
}
const names = () => screen.getAllByRole('listitem').map(({ textContent }) => textContent)
const press = (name: RegExp, key: string) => fireEvent.keyDown(screen.getByRole('button', { name }), { key })

it('moves a row by the arrow keys, and none past an end', () => {
  show(<Names />)
  press(/Ani/, 'ArrowDown')
  press(/Citra/, 'ArrowUp')
  // Ani goes down to the second place, then Citra goes up past her. The presses that follow meet
  // both ends and must change nothing.
  expect(names()).toEqual(['Budi', 'Citra', 'Ani'])
  press(/Ani/, 'ArrowDown')
  press(/Budi/, 'ArrowUp')
  expect(names()).toEqual(['Budi', 'Citra', 'Ani'])
})

it('moves the row that is held, also when the list has changed meanwhile, and none that a scroll begins on', () => {
  show(<Names />)
  const handle = screen.getByText('Budi').nextElementSibling as Element
  // Moving right after the press counts as scrolling, so the order stays.
  fireEvent.mouseDown(handle, { buttons: 1, clientY: 100 })
  fireEvent.mouseMove(handle, { buttons: 1, clientY: 50 })
  fireEvent.mouseUp(handle, { clientY: 10 })
  expect(names()).toEqual(['Ani', 'Budi', 'Citra'])

  vi.useFakeTimers()
  fireEvent.mouseDown(handle, { buttons: 1, clientY: 100 })
  // Holding still for a second starts the drag.
  act(() => void vi.advanceTimersByTime(1000))
  vi.useRealTimers()
  // The list is now Dewi, Citra, Budi, Ani. Budi must still be the row that is held, and goes from
  // third place to the top.
  act(() => setNames(['Ani', 'Budi', 'Citra', 'Dewi'].map((name, id) => ({ id, name })).reverse()))
  fireEvent.mouseMove(handle, { buttons: 1, clientY: 50 })
  fireEvent.mouseUp(handle, { clientY: 10 })
  expect(names()).toEqual(['Budi', 'Dewi', 'Citra', 'Ani'])
})

// A maximum of 0 gives 0 instead of a division by zero, and values outside the range are held at 0
// and 100.
it.each([
  [0, 0, '0'],
  [3, 0, '0'],
  [3, 4, '75'],
  [9, 4, '100'],
  [-1, 4, '0'],
])('shows %i of %i as %s percent', (value, max, percent) => {
  show(<ProgressBar value={value} max={max} label="Soal" />)
  expect(screen.getByRole('progressbar', { name: 'Soal' }).getAttribute('aria-valuenow')).toBe(percent)
})

// @vitest-environment jsdom
import { fireEvent, screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { SessionCalendar } from '@/components/lists/session_calendar'
import { show } from './show'

/**
 * Finds the days by names such as "Senin, 28 Desember 2026", so the button that moves on stays out
 * of the list.
 */
const days = () => screen.getAllByRole('button', { name: /, \d+ \w+ \d{4}/ }).map(({ textContent }) => textContent)
const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }))

it('shows the week of the chosen day from Monday on, across the end of a year', () => {
  const [onDay, onMoved] = [vi.fn(), vi.fn()]
  // 1 January 2027 is a Friday, so its week begins on 28 December 2026.
  show(<SessionCalendar span="week" day={new Date(2027, 0, 1, 23)} onDay={onDay} onMoved={onMoved} />)
  screen.getByText('Januari 2027')
  expect(days()).toEqual(['28', '29', '30', '31', '1', '2', '3'])
  press('Senin, 28 Desember 2026')
  // The chosen day is handed over as its midnight, without the hour 23 of the day given.
  expect(onDay).toHaveBeenCalledWith(new Date(2026, 11, 28))
  press('Berikutnya')
  expect(days()).toEqual(['4', '5', '6', '7', '8', '9', '10'])
  expect(onMoved).toHaveBeenCalledWith(new Date(2027, 0, 4))
})

it('shows a month with how much each day holds', () => {
  // A month after 31 January must be February: 31 February would roll over to 2 March in a Date.
  show(<SessionCalendar span="month" day={new Date(2028, 0, 31)} counts={{ '2028-02-29': 2 }} onDay={() => {}} />)
  expect(days()).toHaveLength(31)
  press('Berikutnya')
  screen.getByText('Februari 2028')
  expect(days()).toHaveLength(29)
  screen.getByRole('button', { name: 'Selasa, 29 Februari 2028, 2 kegiatan' })
})

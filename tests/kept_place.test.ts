/*
 * Checks for whom a KeptPlace reads and writes, with Preferences and store as the state that all
 * steps share. The steps build on each other: each changes the preferences, then mostly builds a
 * new place.
 */
import { expect, it } from 'vitest'
import { store } from '@/platform/store'
import { KeptPlace } from '@/utils/kept_place'
import { Preferences } from '@/utils/preferences'

const place = () => new KeptPlace((whose) => `MervosaBox.uji/${whose}`)

it('keeps for each child apart, and gives what was kept for a parent to an only child', () => {
  Preferences.addUserId('wali')
  Preferences.addUserType('parent')
  store.setItem('MervosaBox.uji/wali', 'dulu')
  const unknown = place()
  unknown.write('siapa?')
  expect(unknown.read()).toBeNull()

  Preferences.addIdAnggota('1')
  expect(place().read()).toBeNull()
  Preferences.addHasOneChild(true)
  // The null shows that the parent's value was moved to the child, not copied.
  expect([place().read(), store.getItem('MervosaBox.uji/wali')]).toEqual(['dulu', null])

  const first = place()
  first.write('satu')
  Preferences.addIdAnggota('2')
  expect([place().read(), first.read(), first.isOfActor]).toEqual([null, 'satu', false])
})

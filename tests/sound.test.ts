/*
 * Checks that a short sound sets the phone's audio mode only while no player stands in the shared
 * heard set. The test fills and empties that set around two calls of playSound.
 */
import { type AudioPlayer, setAudioModeAsync } from 'expo-audio'
import { expect, it, vi } from 'vitest'
import { heard } from '@/platform/audio'

vi.mock('expo-audio', () => ({ createAudioPlayer: () => ({ play() {}, seekTo() {} }), setAudioModeAsync: vi.fn() }))
vi.mock('@/platform/sound_files', () => ({ files: () => 1 }))
vi.mock('@/platform/audio', () => vi.importActual('../src/platform/audio.ts'))

it('leaves the phone as it is while a lesson is heard', async () => {
  const { playSound } = await vi.importActual<typeof import('@/platform/sound')>('../src/platform/sound.ts')
  const lesson = {} as AudioPlayer
  heard.add(lesson)
  await playSound('failed.mp3', 1)
  expect(setAudioModeAsync).not.toHaveBeenCalled()
  heard.delete(lesson)
  // With the set empty again, the same call must reach setAudioModeAsync.
  await playSound('failed.mp3', 1)
  expect(setAudioModeAsync).toHaveBeenCalled()
})

import { configure } from '@testing-library/react'

configure({
  // The first test that opens a page waits until its modules have been compiled, and a busy machine takes its time.
  asyncUtilTimeout: 10_000,
  // What a screen reader was told of a page outlives that page by a moment.
  defaultIgnore: 'script, style, body > [role=status], [aria-modal] > [role=status]',
  // Made at each look for something that is not there yet: printing the whole page takes longer than the app.
  // With this name, it tells where the test began to look.
  getElementError: (message) => Object.assign(new Error(message ?? ''), { name: 'TestingLibraryElementError' }),
})

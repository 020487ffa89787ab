import { createContext, useContext } from 'react'

/** What the buttons around here are for, which only stands beside them. */
export const About = createContext('')

/** What a screen reader calls a button with these texts. By themselves they do where nothing stands beside it. */
export function useNamed(label: string, hint?: string) {
  const about = useContext(About)
  return about ? [label, about, hint].filter(Boolean).join(', ') : undefined
}

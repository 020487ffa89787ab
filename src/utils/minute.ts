import { useEffect, useReducer } from 'react'

const MINUTE = 60_000

/** Draws what says how long ago something was again each minute. */
export function useMinute() {
  const [, draw] = useReducer((minutes: number) => minutes + 1, 0)
  useEffect(() => {
    const timer = setInterval(draw, MINUTE)
    return () => clearInterval(timer)
  }, [])
}

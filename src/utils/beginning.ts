import { useEffect, useState } from 'react'
import { Nav } from './navigation'

type FirstPage = '/register-choose-role' | '/scan-add-kta'

/** A page that has been loaded anew knows nothing of the card: its road begins again. */
export function useBeginning(isKnown: boolean, first: FirstPage = '/register-choose-role') {
  const [isLost] = useState(!isKnown)
  useEffect(() => {
    if (isLost) Nav.replace(first)
  }, [isLost, first])
}

import { useEffect, useState } from 'react'
import { Nav } from '@/utils/navigation'

/** A page that has been loaded anew knows nothing of the card: the road to an account begins again. */
export function useBeginning(isKnown: boolean) {
  const [isLost] = useState(!isKnown)
  useEffect(() => {
    if (isLost) Nav.replace('/register-choose-role')
  }, [isLost])
}

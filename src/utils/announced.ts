import { useContext, useEffect, useRef } from 'react'
import { announce } from '@/platform/announce'
import { Nav } from './navigation'
import { overlay } from './overlay'
import { Place } from './place'

/** Says a text as soon as it is there, but not on a page that another one or a dialog covers. */
export function useAnnounced(text?: string | false, isAlert?: boolean) {
  const [place] = useContext(Place).split('/')
  useEffect(() => {
    if (text && place === `${overlay.dialogs.at(-1)?.id ?? Nav.key()}`) announce(text, isAlert)
  }, [text, place, isAlert])
}

/** The same for what comes in place of another text. What a page opens with is read there. */
export function useAnnouncedChange(text = '') {
  const before = useRef(text)
  const isRead = useRef(!!text)
  const isNew = isRead.current && before.current !== text
  useEffect(() => {
    before.current = text
    isRead.current ||= !!text
  }, [text])
  useAnnounced(isNew && text)
}

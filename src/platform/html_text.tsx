'use dom'

import DOMPurify from 'dompurify'
import { type DOMProps, IS_DOM, useDOMImperativeHandle } from 'expo/dom'
import { type Ref, useEffect, type useImperativeHandle, useRef, useState } from 'react'
import Squire from 'squire-rte'
import { ConfigApps } from '@/config/config_apps'
import { FONT } from './font'
import { commandsFor, type HtmlCommands, type HtmlLooks, isInTable, looksIn } from './html_commands'
import { Embedded } from './html_embedded'

export type HtmlTextProps = {
  ref?: Ref<HtmlCommands>
  /** What screen readers say. */
  spoken: { [name: `aria-${string}`]: string | boolean | undefined; role: string }
  hint: string
  fontSize: number
  colors: { text: string; hint: string; link: string; line: string; marked: string }
  isDark: boolean
  load: () => string | Promise<string>
  onChange: (html: string) => void
  /** Pictures are heavy: each comes once, and the text says which it means. */
  onPicture: (name: string, data: string) => void
  onLooks: (looks: HtmlLooks) => void
  onFocus: () => void
  onBlur: () => void
  /** How high the text is, and where in it the cursor stands. */
  onPlace?: (height: number, cursor: number) => void
  dom?: DOMProps
}

const own = new URL(ConfigApps.apiUrl, location.href)

/** Whoever stands between could see, or change, what comes without encryption. The sandbox has none. */
const unsafe = new RegExp(`http:(?!//${own.host || '/'}/)`, 'gi')
DOMPurify.addHook('uponSanitizeAttribute', (_, attribute) => {
  attribute.attrValue = attribute.attrValue.replace(unsafe, 'https:')
  // What the editor lays over the text may stand anywhere.
  if (attribute.attrName === 'class' && attribute.attrValue.includes('squire')) attribute.keepAttr = false
})
const rules = {
  RETURN_DOM_FRAGMENT: true,
  ALLOWED_URI_REGEXP: /^((https?|mailto|tel):|[^a-z]|[a-z+.-]+([^a-z+.\-:]|$))/i,
  FORBID_TAGS: ['style', 'form', 'input', 'textarea', 'select', 'button', 'dialog'],
}

/** Expo's own type takes no functions with arguments of one kind. */
const useHandle = useDOMImperativeHandle as unknown as typeof useImperativeHandle

if (IS_DOM) document.body.style.margin = '0'
// A second wall on phones, where the page is nothing but the text: no script begins, whatever the first one missed.
if (location.protocol === 'file:') {
  const content = `script-src 'none'; frame-src 'none'; connect-src 'none'; img-src data: https: ${own.origin}`
  document.head.append(Object.assign(document.createElement('meta'), { httpEquiv: 'Content-Security-Policy', content }))
}

const css = `
.html-text { position: relative; contain: content; min-height: 200px; padding: 12px 0; box-sizing: border-box; flex: 1; min-width: 0;
  color: var(--text); font: var(--size)/1.6 ${FONT} }
.html-text > div { min-height: 176px; outline: none; overflow-wrap: break-word; -webkit-user-select: text; user-select: text }
.html-text > div :not([class^=squire], [class^=squire] *) { position: static !important }
.html-text p, .html-text h1, .html-text h2, .html-text h3, .html-text h4 { margin: 0 0 12px }
.html-text img { max-width: 100%; height: auto }
.html-text table { border-collapse: collapse }
.html-text td, .html-text th { border: 1px solid var(--line); padding: 4px 8px }
.html-text blockquote { margin: 0 0 12px; padding-left: 12px; border-left: 3px solid var(--line) }
.html-text a { color: var(--link) }
.html-text .highlight { color: var(--marked) }
.html-text.dark .color { filter: brightness(1.7) }
.html-text > span { position: absolute; top: 12px; pointer-events: none; color: var(--hint) }
`

/** A text that one writes and formats in place. It runs in the browser, on phones in a web view. */
export default function HtmlText(props: HtmlTextProps) {
  const { spoken, hint, fontSize, colors, isDark } = props
  const text = useRef<HTMLDivElement>(null)
  const editor = useRef<Squire>(null)
  const [isEmpty, setEmpty] = useState(false)
  const latest = useRef(props)
  latest.current = props

  useEffect(() => {
    const root = text.current as HTMLDivElement
    const squire = new Squire(root, {
      blockTag: 'P',
      addLinks: false,
      undo: { documentSizeThreshold: 200_000, undoLimit: 20 },
      sanitizeToDOMFragment: (html) =>
        document.adoptNode(DOMPurify.sanitize(html, rules) as unknown as DocumentFragment),
    })
    editor.current = squire
    // A menu takes the focus, and the look of the next letter would be lost.
    squire.removeEventListener('blur', squire._removeZWS)
    // In a table the browser's own keys are better: they leave every cell in its place.
    for (const key of ['Backspace', 'Delete', ' ']) {
      const press = squire._keyHandlers[key]
      squire.setKeyHandler(key, (...call) => void (isInTable(squire) || press?.(...call)))
    }
    // A chosen picture would take all keys, also those for another field, or for the way there.
    const chosen = squire._imageResizer
    const handle = chosen.handleEvent.bind(chosen)
    const isElsewhere = ({ key, target }: KeyboardEvent) => key === 'Tab' || !root.contains(target as Node)
    chosen.handleEvent = (event) =>
      handle(event.type === 'keydown' && isElsewhere(event as KeyboardEvent) ? new Event('drop') : event)
    const embedded = new Embedded()
    const setHtml = squire.setHTML.bind(squire)
    squire.setHTML = (html) => setHtml(embedded.cover(html))
    const names = new Map<string, string>()
    const nameOf = (data: string) => {
      const name = names.get(data) ?? `picture:${names.size}`
      if (!names.has(data)) latest.current.onPicture(name, data)
      names.set(data, name)
      return name
    }
    let shown = ''
    const look = () => {
      setEmpty(!root.textContent?.trim() && !root.querySelector('img, li, table, hr'))
      const looks = looksIn(squire)
      if (JSON.stringify(looks) !== shown) latest.current.onLooks(looks)
      shown = JSON.stringify(looks)
      measure()
    }
    let place = ''
    const measure = () => {
      const height = root.parentElement?.offsetHeight ?? 0
      const { bottom } = squire.getSelection().getBoundingClientRect()
      if (`${height} ${bottom}` !== place) latest.current.onPlace?.(height, bottom)
      place = `${height} ${bottom}`
    }
    squire.addEventListener('input', () => {
      const html = embedded.uncover(squire.getHTML().replace(/(<div><br><\/div>)+$/, ''))
      latest.current.onChange(html.replace(/ src="(data:[^"]+)/g, (_, data) => ` src="${nameOf(data)}`))
      look()
    })
    squire.addEventListener('pathChange', look)
    squire.addEventListener('select', look)
    squire.addEventListener('cursor', look)
    squire.addEventListener('focus', () => latest.current.onFocus())
    squire.addEventListener('blur', () => latest.current.onBlur())
    const sizes = new ResizeObserver(measure)
    sizes.observe(root)
    void Promise.resolve(latest.current.load()).then((html) => squire.setHTML(html))
    return () => {
      sizes.disconnect()
      squire.destroy()
    }
  }, [])

  useHandle(props.ref, () => commandsFor(() => editor.current as Squire), [])

  // As variables: a font of its own would pass for one that somebody chose.
  const tints = Object.entries(colors).map(([name, color]) => [`--${name}`, color])
  return (
    <div
      className={isDark ? 'html-text dark' : 'html-text'}
      style={{ ...Object.fromEntries(tints), '--size': `${fontSize}px` }}
    >
      <style>{css}</style>
      {isEmpty && <span aria-hidden>{hint}</span>}
      <div ref={text} {...spoken} />
    </div>
  )
}

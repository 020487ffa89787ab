import type { SvgViewProps } from './svg_view'

/** The browser draws it without a library. */
export function SvgView({ xml, width, height, color }: SvgViewProps) {
  const sized = xml.replace('<svg ', '<svg style="display:block;width:100%;height:100%" ')
  return (
    // biome-ignore lint/security/noDangerouslySetInnerHtml: the text is one of the app's own files
    <span aria-hidden style={{ width, height, color, flexShrink: 0 }} dangerouslySetInnerHTML={{ __html: sized }} />
  )
}

import { SvgXml } from 'react-native-svg'

export type SvgViewProps = { xml: string; width: number | '100%'; height: number | '100%'; color?: string }

export function SvgView(props: SvgViewProps) {
  return <SvgXml {...props} />
}

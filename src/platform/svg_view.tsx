import { SvgXml } from 'react-native-svg'

export type SvgViewProps = { xml: string; width: number; height: number; color?: string }

export function SvgView(props: SvgViewProps) {
  return <SvgXml {...props} />
}

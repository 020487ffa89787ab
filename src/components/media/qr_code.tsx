import type { ReactNode } from 'react'
import { View } from 'react-native'
import { RemoteView } from '@/components/loading/remote_view'
import { loadPage } from '@/platform/page_code'
import { SvgView } from '@/platform/svg_view'
import { Remote } from '@/state/remote'
import { themed } from '@/utils/theme'
import { pause } from '@/utils/utility'

/** Loads with the first code, and only from here, or it would come with the first page. */
const writer = new Remote(() => loadPage(() => import('@/platform/qr_writer')))

const REDRAWN = 100
/** Ends once codes are drawn: a picture that is taken before would lack them. */
export async function qrCodesDrawn() {
  if (writer.value) return
  await writer.reload()
  if (!writer.value) throw new Error(writer.error)
  await pause(REDRAWN)
}

/** Cameras find a code by the white around it: as wide as four of its squares. */
const QUIET = 4

type Props = {
  text: string
  size: number
  /** A small picture in the middle. */
  children?: ReactNode
}

/** Dark on white in every theme, as cameras read it. */
export function QrCode({ text, size, children }: Props) {
  const styles = useStyles()
  return (
    <View accessible role="img" aria-label="Kode QR" style={[styles.code, { width: size, height: size }]}>
      <RemoteView isPart data={writer} skeleton={null}>
        {({ squaresOf }) => <SvgView xml={drawn(text ? squaresOf(text, !!children) : [])} width={size} height={size} />}
      </RemoteView>
      {children && <View style={styles.middle}>{children}</View>}
    </View>
  )
}

function drawn(rows: boolean[][]) {
  const squares = rows.flatMap((row, y) => row.map((isDark, x) => (isDark ? `M${x} ${y}h1v1h-1z` : '')))
  const width = rows.length + 2 * QUIET
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${-QUIET} ${-QUIET} ${width} ${width}"><path d="${squares.join('')}"/></svg>`
}

const useStyles = themed((colors) => ({
  code: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.pureWhite },
  middle: { position: 'absolute', width: '20%', aspectRatio: 1, backgroundColor: colors.pureWhite },
}))

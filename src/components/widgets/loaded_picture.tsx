import { type ReactNode, useEffect, useLayoutEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Wheel } from '@/components/loading/wheel'
import { Appear } from '@/platform/motion'
import { Picture, type PictureProps } from '@/platform/picture'
import { themed } from '@/utils/theme'

type Props = Pick<PictureProps, 'fit' | 'alignment' | 'onLoad'> & {
  address?: string
  /** Stands in for a picture that is missing or broken. */
  fallback: ReactNode
  /** Between the picture and the edge of its place. */
  inset?: number
}

/** Fills its place: with a quiet tint when the picture is slow, then with the picture. */
export const LoadedPicture = ({ address, ...rest }: Props) =>
  address ? <Loading key={address} address={address} {...rest} /> : rest.fallback

const SOON = 100

/** Most pictures come before anybody notices: they are drawn once. */
function Loading({ address, fallback, inset, onLoad, ...rest }: Props & { address: string }) {
  const [state, setState] = useState<'shown' | 'awaited' | 'failed'>('shown')
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  // A picture that is here already tells so before ordinary effects run.
  useLayoutEffect(() => {
    timer.current = setTimeout(() => setState('awaited'), SOON)
    return () => clearTimeout(timer.current)
  }, [])
  const settle = (state: 'shown' | 'failed') => {
    clearTimeout(timer.current)
    setState(state)
  }
  if (state === 'failed') return fallback
  const picture = (
    <Picture
      source={address}
      onLoad={(size) => {
        settle('shown')
        onLoad?.(size)
      }}
      onError={() => settle('failed')}
      {...rest}
    />
  )
  return (
    <>
      {state === 'awaited' && <Waiting />}
      {inset ? <View style={{ position: 'absolute', inset }}>{picture}</View> : picture}
    </>
  )
}

const PATIENCE = 400

/** Only the very slow ones turn a wheel. */
function Waiting() {
  const styles = useStyles()
  const [isLong, setIsLong] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setIsLong(true), PATIENCE)
    return () => clearTimeout(timer)
  }, [])
  return (
    <View style={styles.tint}>
      {isLong && (
        <Appear>
          <Wheel />
        </Appear>
      )}
    </View>
  )
}

const useStyles = themed((colors) => ({
  tint: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.surfaceTint,
  },
}))

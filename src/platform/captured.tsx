import { createContext, type Ref } from 'react'
import { View, type ViewProps } from 'react-native'

/** What its library says is English. */
export const failed = () => {
  throw new Error('Gambar gagal dibuat, silakan coba lagi')
}

/** Whether a picture is going to be taken of what stands here. */
export const IsCaptured = createContext(false)

/** What `capture` takes a picture of. Android would leave a plain view out where it draws nothing itself. */
export const Captured = (props: ViewProps & { ref: Ref<View> }) => (
  <IsCaptured value={true}>
    <View collapsable={false} {...props} />
  </IsCaptured>
)

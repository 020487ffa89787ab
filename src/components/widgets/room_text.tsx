import { AppText } from '@/components/label/app_text'
import { openWebPage } from '@/utils/utility'

/** Where people meet. The room of an online meeting is an address, maybe with more around it. */
export function RoomText({ room, isOnline }: { room: string; isOnline: boolean }) {
  if (!isOnline) return <AppText>{`Ruang : ${room || '-'}`}</AppText>
  const [address = `http://${room.trim()}`] = /https?:\/\/[^\s()<>"]+/i.exec(room) ?? []
  return (
    <AppText role="link" onPress={() => openWebPage(address)}>
      Ruang : <AppText color="primary">{room}</AppText>
    </AppText>
  )
}

/*
 * Hands the key and kind of a shared link to the controller, and shows a wheel until that leads
 * on.
 */
import { useController } from '@/state/registry'
import { OnTheWay } from '../components/on_the_way'
import { OpenNotificationController } from '../controllers/open_notification_controller'

type Props = { arg: string; type: 'feed' | 'games' }

export default function OpenDeepLinkPage({ arg: key, type }: Props) {
  useController(OpenNotificationController, key, type)
  return <OnTheWay />
}

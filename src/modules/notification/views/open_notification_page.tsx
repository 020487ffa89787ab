/*
 * Hands the key and type of a tapped push to the controller, and shows a wheel until that leads
 * on.
 */
import { useController } from '@/state/registry'
import type { PageProps } from '@/utils/route'
import { OnTheWay } from '../components/on_the_way'
import { OpenNotificationController } from '../controllers/open_notification_controller'

export default function OpenNotificationPage({ arg }: PageProps<'/open-notification-page'>) {
  useController(OpenNotificationController, arg.key, arg.type)
  return <OnTheWay />
}

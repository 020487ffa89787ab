import { useNavigation, usePreventRemove } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { cloud } from '@/platform/cloud/cloud'
import { DialogUtils } from '@/utils/dialog_utils'

/** Asks before the page is left, in whichever way, while it holds something that would be lost. */
export const LeaveGuard = observer(function LeaveGuard({ isNeeded }: { isNeeded: () => boolean }) {
  const navigation = useNavigation()
  usePreventRemove(isNeeded(), async ({ data }) => {
    const question = { title: 'Apakah yakin ingin membuang tulisan ini?', isRed: true }
    // A page that has just been saved, or whose session has ended, closes without a question.
    const mayLeave = !isNeeded() || !cloud.user || (await DialogUtils.showConfirmDialog(question))
    if (mayLeave) navigation.dispatch(data.action)
  })
  return null
})

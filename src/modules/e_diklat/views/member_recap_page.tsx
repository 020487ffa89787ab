/*
 * Lists the people registered for a training, optionally narrowed to one contingent, to those who
 * run it. The filter page is opened with the same argument, and both pages ask for their
 * controller by its training id. An applied contingent appears above the list with a button to
 * reset it, and tapping a person opens their details.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { CustomButtonAction } from '@/components/buttons/custom_buttons'
import { AppText } from '@/components/label/app_text'
import { DenyAccessPage } from '@/components/pages/deny_access_page'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import type { PageProps } from '@/utils/route'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { ParticipantRow } from '../components/participant_row'
import { PeoplePage } from '../components/people_page'
import { MemberRecapController } from '../controllers/member_recap_controller'
import type { RecapMemberListModel } from '../models/recap_model'

/** Who has registered for a training, for those who run it. */
export default function MemberRecapPage({ arg }: PageProps<'/member-recap-page'>) {
  // The controller is asked for inside Recap, so for anybody refused here it is not even
  // requested.
  return arg.is_admin ? <Recap arg={arg} /> : <DenyAccessPage />
}

const Recap = observer(function Recap({ arg }: PageProps<'/member-recap-page'>) {
  const styles = useStyles()
  const { people, filter, resetFilter } = useController(MemberRecapController, arg.id)
  // This is the applied filter and not what is being picked, so the strip names the contingent
  // that the list was narrowed to.
  const { kontingen } = filter.applied
  return (
    <PeoplePage
      isOfAll
      title="Rekap Peserta"
      people={people}
      onFilter={() => Nav.to('/kontingen-filter-page', arg)}
      isFiltered={filter.isApplied}
      applied={
        kontingen && (
          <View style={styles.filter}>
            <AppText variant="headlineMedium" style={styles.name}>
              {kontingen.name}
            </AppText>
            <CustomButtonAction label="Reset" onPressed={resetFilter} />
          </View>
        )
      }
      row={row}
    />
  )
})

/**
 * Stands outside the component because it needs nothing from it, and so stays the same function
 * across renders. The whole record is passed on, since the detail page shows just what it is
 * given.
 */
const row = (person: RecapMemberListModel) => (
  <ParticipantRow person={person} onTap={() => Nav.to('/detail-member-recap-page', person)} />
)

const useStyles = themed(() => ({
  filter: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size12 },
  name: { flex: 1 },
}))

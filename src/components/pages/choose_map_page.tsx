import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { Page } from '@/components/frame/page'
import { MapView } from '@/components/media/map_view'
import { answerPlace } from '@/utils/choose_place'
import { determinePosition } from '@/utils/determine_position'
import type { MapPoint } from '@/utils/map_point'
import { CustomButtonPrimary } from '../buttons/custom_buttons'

type Props = {
  arg?: MapPoint
  title: string
  /** The first tap on the map is the answer. */
  isInstant?: boolean
}

/** Lets a person show a place on the map, and begins where that is known: at the place so far, or at the person's. */
export default observer(function ChooseMapPage({ arg, title, isInstant }: Props) {
  const [point, setPoint] = useState(arg)
  // biome-ignore lint/correctness/useExhaustiveDependencies: asked once, when the page opens
  useEffect(() => {
    if (!point)
      determinePosition()
        .then((own) => setPoint((tapped) => tapped ?? own))
        .catch(() => {})
  }, [])
  return (
    <Page
      title={title}
      footer={
        !isInstant && <CustomButtonPrimary label="Pilih" enabled={!!point} onPressed={() => answerPlace(point)} />
      }
    >
      <MapView point={point} onPicked={isInstant ? answerPlace : setPoint} />
    </Page>
  )
})

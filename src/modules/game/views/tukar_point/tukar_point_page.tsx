import { BottomlessAppBar } from '@/components/appbars/bottomless_app_bar'
import { Page } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { Icon } from '@/components/media/icon'
import { ScrollArea } from '@/platform/scroll_area'
import { Sizes } from '@/utils/sizes'
import { GameHeading } from '../../components/game_heading'

/** Points will buy something one day. */
export const TukarPointPage = () => (
  <Page appBar={<BottomlessAppBar isFilled title="Tukar Point" />}>
    <ScrollArea refresh={null}>
      <GameHeading>
        <Icon name="poin" size={Sizes.size80} color="primary" />
        <AppText variant="headlineLarge">Tukar Poin</AppText>
        <AppText style={{ textAlign: 'center' }}>
          {'Akan segera hadir.\nTukarkan poin Anda dan dapatkan hadiahnya'}
        </AppText>
      </GameHeading>
    </ScrollArea>
  </Page>
)

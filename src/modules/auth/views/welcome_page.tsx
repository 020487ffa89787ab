import { CustomButtonAction, CustomButtonPrimary } from '@/components/custom_buttons'
import { Page, PageBody } from '@/components/page'
import { Nav } from '@/utils/navigation'
import { useController } from '@/utils/registry'
import { SignInController } from '../controllers/sign_in_controller'

export default function WelcomePage() {
  const c = useController(SignInController)
  return (
    <Page title="Salam Vantrel">
      <PageBody>
        <CustomButtonPrimary label="Mulai" onPressed={() => Nav.to('/sign-in')} />
        <CustomButtonAction label="Yuk, Jelajahi Fitur Mervosa Dolvek" onPressed={c.signInGuestHouse} />
      </PageBody>
    </Page>
  )
}

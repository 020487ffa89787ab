/*
 * Frames the last step of registration: the heading, the fields given as children and the button
 * that calls `registerAccount`. It guards against leaving while the controller still holds an
 * account.
 */
import { observer } from 'mobx-react-lite'
import { type ReactNode, useEffect } from 'react'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { LeaveGuard } from '@/components/frame/leave_guard'
import { Page, PageBody } from '@/components/frame/page'
import { PictureHeading } from '@/components/frame/picture_heading'
import { DirectoryAsset } from '@/constants/directory_asset'
import { useBeginning } from '@/utils/beginning'
import type { SetUpController } from '../controllers/set_up_controller'

type Props = { c: SetUpController; text: string; children: ReactNode }

const question = { title: 'Keluar dan lanjutkan nanti dengan akun Google yang sama?', textButtonConfirm: 'Keluar' }

/**
 * Where a new account gets its name and password. The button stands behind the last field: what that begins with can
 * never be corrected.
 */
export const SetUpPage = observer(function SetUpPage({ c, text, children }: Props) {
  // Without an account there is nothing to set up.
  useBeginning(!!c.account)
  // The effect does nothing at first but returns a cleanup, so `turnBack` runs when the page goes
  // away, in whatever way that happens.
  useEffect(() => () => c.turnBack(), [c])
  return (
    <Page title="Daftar">
      <LeaveGuard isNeeded={() => !!c.account} question={question} />
      <PageBody>
        <PictureHeading image={DirectoryAsset.regist} title="Selamat Bergabung" text={text} />
        {children}
        <CustomButtonPrimary label="Masuk" onPressed={c.registerAccount} />
      </PageBody>
    </Page>
  )
})

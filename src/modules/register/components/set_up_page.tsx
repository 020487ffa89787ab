import { type ReactNode, useEffect } from 'react'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { Page, PageBody } from '@/components/page'
import { PictureHeading } from '@/components/picture_heading'
import { DirectoryAsset } from '@/constants/directory_asset'
import { leaveSetUp } from '@/utils/set_up'

type Props = { text: string; onPressed: () => void; children: ReactNode }

/** Where a new account gets its name and password. Whoever leaves before that has no account. */
export function SetUpPage({ text, onPressed, children }: Props) {
  useEffect(() => () => void leaveSetUp(), [])
  return (
    <Page title="Daftar" footer={<CustomButtonPrimary label="Masuk" onPressed={onPressed} />}>
      <PageBody>
        <PictureHeading image={DirectoryAsset.regist} title="Selamat Bergabung" text={text} />
        {children}
      </PageBody>
    </Page>
  )
}

import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { CustomSvgAsset } from '@/components/widgets/custom_svg_asset'
import { Sizes } from '@/utils/sizes'
import { launchURL } from '@/utils/utility'

/** Where an account of each service is found, followed by its name. */
const services = {
  fb: ['Facebook', 'https://www.facebook.com/search/top?q='],
  twitter: ['Twitter', 'https://twitter.com/'],
  linkedin: ['LinkedIn', 'https://www.linkedin.com/search/results/all/?keywords='],
  ig: ['Instagram', 'https://www.instagram.com/'],
} as const

const webAddress = /^(https?:\/\/|www\.|[\w.]+\.com\/)/i

/** The back end writes "null" for none, and earlier forms wrote "-". Some paste the address of their page. */
function accountOf(handle: string) {
  const written = handle.trim()
  if (/^(null|-)$/.test(written)) return ''
  const account = webAddress.test(written) ? written.replace(/\/*([?#].*)?$/, '').replace(/.*\//, '') : written
  return account.replace(/^@/, '')
}

export function SosmedComponent({ kind, handle }: { kind: keyof typeof services; handle: string }) {
  const [name, address] = services[kind]
  const account = accountOf(handle)
  if (!account) return null
  return (
    <CustomOnTap
      role="link"
      aria-label={name}
      onTap={() => launchURL(address + encodeURIComponent(account))}
      style={{ width: 44, height: 44, alignItems: 'center', justifyContent: 'center' }}
    >
      <CustomSvgAsset assetPath={`assets/icons/${kind}.svg`} width={Sizes.size28} />
    </CustomOnTap>
  )
}

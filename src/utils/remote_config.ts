import { Platform } from 'react-native'
import { appInfo } from '@/platform/app_info'
import { cloud } from '@/platform/cloud/cloud'
import { inTime } from '@/platform/cloud/in_time'
import { Lifetime } from '@/state/lifetime'
import { Preferences } from './preferences'

const FRESH = 10_000

let fetched: { at: number; values: Promise<Record<string, string>> } | undefined

/** The readers of one moment, such as those of the start, share one fetch. One that failed is not kept. */
function fetchValues() {
  if (fetched && Date.now() - fetched.at <= FRESH) return fetched.values
  const values = inTime(cloud.remoteValues())
  fetched = { at: Date.now(), values }
  values.catch(() => {
    fetched = undefined
  })
  return values
}

const read = <T>(key: string, parse: (value: string) => T | undefined, whenAbsent: T) =>
  Lifetime.current.keep(
    fetchValues().then(
      (values) => parse(values[key] ?? '') ?? whenAbsent,
      () => whenAbsent,
    ),
  )
/** Whoever keeps the values may write any of what the cloud takes for true. */
const flag = (value: string) => /^(1|true|t|yes|y|on)$/i.test(value)
const whole = (value: string) => (/^\d+$/.test(value) ? Number(value) : undefined)
const text = (value: string) => value

export const getMaintenece = () => read('is_maintenance', flag, false)
export const getVantrelDay = () => read('is_vantrel_day', flag, false)
/** Nothing where the cloud does not answer. */
export const getForceLogout = () =>
  read<number | undefined>('force_logout_version', (value) => whole(value) ?? 1, undefined)
export const getCustomerServiceNumber = () => read('customer_service', text, '')
export const getLimitDuration = () => read('limit_rto', whole, 10)
export const getQuality = () => read('compress_quality', whole, 10)
export const getTermConfirmation = () => read('option_confirmation', text, '')

/** For whoever needs them at once. Without a connection those of the last time still hold. */
export async function copyRemoteValues() {
  const values = await fetchValues().catch(() => undefined)
  if (!values) return
  Preferences.addVantrelDay(await getVantrelDay())
  Preferences.addQualityImageUpload(await getQuality())
  Preferences.addLimitNetwork(await getLimitDuration())
  Preferences.addCustomService(await getCustomerServiceNumber())
}

export type UpdateConfigModel = { needUpdate: boolean; forceUpdate: boolean; storeVersion: string }

/** Fails when the published version is not known. */
export async function getForceUpdate(): Promise<UpdateConfigModel> {
  const values = await Lifetime.current.keep(fetchValues())
  const storeVersion = values[Platform.OS === 'ios' ? 'app_version_ios' : 'app_version_android'] ?? ''
  return {
    needUpdate: isOlder(appInfo.version, storeVersion),
    forceUpdate: flag(values.force_update ?? ''),
    storeVersion,
  }
}

/** Compares number by number: 1.2.10 is older than 2.0.0. */
function isOlder(installed: string, published: string) {
  const [own, other] = [installed, published].map((version) => version.split('.').map(Number)) as [number[], number[]]
  if (other.some(Number.isNaN) || !published) throw new Error('Versi terbaru tidak dapat diperiksa')
  const index = other.findIndex((part, index) => part !== (own[index] ?? 0))
  return index >= 0 && (own[index] ?? 0) < (other[index] ?? 0)
}

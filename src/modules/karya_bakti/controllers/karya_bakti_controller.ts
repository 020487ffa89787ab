/*
 * Holds the state behind the registration sheet and carries the registration out. The status comes
 * first: it tells whether there is an account and, if not, brings the id and the event that the
 * later steps need. A written number goes to the field and to the lookup together, the lookup
 * compares the certificate's holder with the member, and only a matching certificate is turned
 * into an account. After the attempt the status is loaded again, which shows the new account.
 */
import { CustomInfoDialog } from '@/components/dialogs/custom_info_dialog'
import { readPicture } from '@/components/scanner/card_scanner'
import { ConfigApps } from '@/config/config_apps'
import { DirectoryAsset } from '@/constants/directory_asset'
import { knowActor, session } from '@/controllers/user_controller'
import { chooseImages } from '@/platform/picking'
import { Field, optional } from '@/state/form'
import { Lookup } from '@/state/lookup'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import { camelcaseTitle } from '@/utils/extention_utils'
import { LoadingUtils } from '@/utils/loader'
import { Nav } from '@/utils/navigation'
import { Preferences } from '@/utils/preferences'
import { launchURL } from '@/utils/utility'
import type { KBDetailSertifikatSfh, KBEventNowModel, KBUserTerdaftarModel } from '../models/pendaftaran_model'
import { KaryaBaktiRepository } from '../services/karya_bakti_repository'

/**
 * akun tells the two cases apart: once it is known to be null, kbId and event are there.
 */
type Status =
  | { akun: KBUserTerdaftarModel }
  /** What a registration needs. */
  | { akun: null; kbId: string; event: KBEventNowModel }

/** Whoever decides about reports does so in the app; everybody else writes them on the event's own site. */
export const isVerifikator = () => session().roleNames.some((role) => /daerah|cabang|verifikator|nasional/.test(role))

/** Registers a member for the community service, with the certificate of the course on safeguarding. */
export class KaryaBaktiController {
  private readonly repository = new KaryaBaktiRepository()
  /** Holds a password, so it is gone with the sheet. */
  readonly status = new Remote(() => this.getStatus(), { isOnce: true })
  readonly idSertifikat = new Field('ID Sertifikat SFH', '', optional)
  isPicture = false
  /** The certificate for exactly the number that is written. Of somebody else's, nothing is kept. */
  readonly sertifikat = new Lookup<KBDetailSertifikatSfh | 'asing'>((id) => this.cekSertifikat(id))

  onInit() {
    // It was written before the session broke off.
    this.idSertifikat.reset(this.sertifikat.text)
  }

  /**
   * Clearing the number on each switch keeps a typed one from passing for one read from a picture,
   * and the other way round.
   */
  togglePicture() {
    this.isPicture = !this.isPicture
    this.write('')
  }
  /**
   * Field and lookup must change together: the button looks at the field, while the registration
   * sends the lookup's text.
   */
  write(id: string) {
    this.idSertifikat.set(id)
    this.sertifikat.type(id)
  }

  async pickPicture() {
    // A cancelled or failed choice leaves no picture, and the method ends without a message.
    const [picture] = (await chooseImages('gallery').catch(() => undefined)) ?? []
    if (!picture) return
    // A failed reading and a picture without a code both give undefined here and end in the same
    // dialog.
    const code = await LoadingUtils.during(() => readPicture(picture)).catch(() => undefined)
    if (!code)
      return CustomInfoDialog.show('Gagal', {
        subTitle: 'Sertifikat tidak valid, silahkan coba lagi',
        image: DirectoryAsset.closeBulk,
      })
    this.write(code)
    return this.sertifikat.ask()
  }

  /**
   * A lookup that failed is not a refusal, so the button stays usable and can ask again.
   */
  get isRefused() {
    const { state, value } = this.sertifikat
    return state === 'missing' || value === 'asing'
  }

  async daftarKaryaBakti() {
    // Covers a press before the number was looked up; a certificate already found is not asked for
    // twice.
    if (this.sertifikat.state !== 'found') await LoadingUtils.during(this.sertifikat.ask)
    // Who has not waited for it may have closed the sheet.
    if (!Nav.mayMove()) return
    const { value: status } = this.status
    const { value: sertifikat, text } = this.sertifikat
    // Stops unless there is a status without an account and a certificate of the member's own.
    if (!status || status.akun || !sertifikat || sertifikat === 'asing') return
    const { kbId, event } = status
    // The reload follows success and failure alike; void keeps the action from waiting for it.
    return runAction({
      run: () =>
        this.repository
          .daftarAkunKB(akunOf(sertifikat, { kb_id: kbId, sfh_id: event.sfh_id, sertifikat_sfh_id: text.trim() }))
          .finally(() => void this.status.reload()),
    })
  }

  masuk() {
    return isVerifikator() ? Nav.to('/dashboard-kb-page') : launchURL(ConfigApps.communityServiceUrl)
  }

  private async getStatus(): Promise<Status> {
    const { repository } = this
    await knowActor()
    const anggotaId = Preferences.getIdAnggota()
    // Without a stored member number nothing is asked, and the member counts as having no account.
    const akun = anggotaId ? await repository.cekUserTerdaftar(anggotaId) : null
    if (akun) return { akun }
    // Asked for together, and only when there is no account. If either fails, the whole status
    // fails.
    const [kbId, event] = await Promise.all([repository.getKbId(), repository.getEventNow()])
    return { akun, kbId, event }
  }

  private async cekSertifikat(id: string) {
    const { value: status } = this.status
    // The request needs the kbId, which only a status without an account carries.
    if (!status || status.akun) return undefined
    const found = await this.repository.cekSertifikatSfh(id.trim(), status.kbId)
    if (!found) return undefined
    // The certificate's number is made a string to match the stored one: 815 becomes '815'.
    // Without that, strict comparison would call every certificate 'asing'.
    return `${found.anggota_id}` === Preferences.getIdAnggota() ? found : 'asing'
  }
}

/**
 * Flattens the certificate into the fields of the request. A nested record is sent as its id, or
 * as 0 when missing: no kwarran gives kwarran_id 0.
 */
const akunOf = (
  { agama, kwarda, kwarcab, kwarran, gudep, golongan_vantrel, ...held }: KBDetailSertifikatSfh,
  { kb_id, sfh_id, sertifikat_sfh_id }: { kb_id: string; sfh_id: number; sertifikat_sfh_id: string },
) => ({
  foto_url: held.foto,
  tanggal_lahir: held.tanggal_lahir,
  tempat_lahir: held.tempat_lahir,
  kb_id,
  sfh_id,
  sertifikat_sfh_id,
  anggota_id: held.anggota_id,
  nta: held.nta,
  nama_lengkap: held.nama,
  golongan_id: golongan_vantrel?.id ?? 0,
  agama_id: agama?.id ?? 0,
  jenis_kelamin: held.jenis_kelamin,
  tingkatan: camelcaseTitle(held.tingkatan),
  kwarda_id: kwarda?.id ?? 0,
  kwarcab_id: kwarcab?.id ?? 0,
  kwarran_id: kwarran?.id ?? 0,
  gudep_id: gudep?.id ?? 0,
  no_telp: held.nomor_wa,
})

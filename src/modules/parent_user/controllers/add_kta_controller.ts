/*
 * Takes a parent from a scanned card to a linked child. onCodeScanned fetches the card, turns away
 * those that cannot be added and keeps the rest; addChild compares the chosen birth date with the
 * one on the card, links the child and hands over to SwitchKtaController. The card lives only in
 * this controller, so both steps need the same instance. Each step notes Nav.key() before it
 * waits, to tell afterwards whether the parent is still on that page.
 */
import { CustomInfoDialog } from '@/components/dialogs/custom_info_dialog'
import { showFailureDialog } from '@/components/dialogs/failure_dialog'
import { showNoConnectionDialog } from '@/components/dialogs/no_connection_dialog'
import { DirectoryAsset } from '@/constants/directory_asset'
import { session } from '@/controllers/user_controller'
import type { UserModel } from '@/models/user_model'
import { AuthRepository } from '@/services/repository/auth_repository'
import { explained, isUndecided, orSay } from '@/services/repository/unanswered'
import { UserRepository } from '@/services/repository/user_repository'
import { Field } from '@/state/form'
import { Controllers } from '@/state/registry'
import { refreshShown } from '@/state/shown'
import { DateHelper, dayOf } from '@/utils/date_helper'
import { openMemberHelpChat } from '@/utils/help_chat'
import { LoadingUtils } from '@/utils/loader'
import { memberIdOf } from '@/utils/member_id'
import { MessageUtils } from '@/utils/message_utils'
import { Nav } from '@/utils/navigation'
import { SwitchKtaController } from './switch_kta_controller'

type Card = Awaited<ReturnType<AuthRepository['getCard']>>

/** Links a further child to a parent: the card first, then the birth date that proves the kinship. */
export class AddKtaController {
  readonly authRepository = new AuthRepository()
  readonly userRepository = new UserRepository()
  readonly tanggalLahir = new Field<Date | undefined>('Tanggal Lahir', undefined)
  private card?: Card = undefined

  /**
   * Tells the birth date page whether a scan went before it.
   */
  get hasCard() {
    return !!this.card
  }

  async onCodeScanned(code: string) {
    const page = Nav.key()
    let card: Card
    try {
      card = await LoadingUtils.during(() => this.authRepository.getCard(memberIdOf(code)))
    } catch (error) {
      // Only a failure that is decided blames the card and leaves the scanner by way of refuse.
      return isUndecided(error) ? showNoConnectionDialog(error) : refuse(WRONG_CARD)
    }
    // Whoever did not wait may have read another card since.
    if (page !== Nav.key()) return
    if (!card.userId) return refuse(WRONG_CARD)
    // Checked before the birth date is asked for: a child that is linked already needs no proof,
    // and the parent goes back to the index page.
    if (session().user?.parentModel?.listChildUser.includes(card.userId)) {
      Nav.backTo('/index-page')
      return MessageUtils.general('KTA telah terdaftar sebagai anak')
    }
    if (card.member.jenisAnggota === 'Dewasa') return refuse('KTA Anggota dewasa tidak dapat didaftarkan sebagai anak')
    if (!dayOf(card.member.tanggalLahir)) return explainNoBirthday(card.member)
    // Kept only once every check has passed. The date is cleared with it, or one chosen for an
    // earlier card would still stand in the field.
    this.card = card
    this.tanggalLahir.reset()
    Nav.replace('/birth-date-add-kta-page')
  }

  async addChild() {
    const { card, tanggalLahir } = this
    if (!tanggalLahir.value) return MessageUtils.general('Masukkan tanggal lahir anak')
    const page = Nav.key()
    const birthDate = DateHelper.plainServerDate(tanggalLahir.value)
    // Both dates are brought into the same plain form first, so that the day is compared and not
    // two Date objects, which would never be equal.
    if (!card || DateHelper.plainServerDateFromString(card.member.tanggalLahir) !== birthDate) {
      return MessageUtils.general('Tanggal lahir anak tidak valid')
    }
    try {
      await LoadingUtils.during(() => this.link(birthDate, card.userId), { isSending: true }).catch(
        orSay('Gagal menyimpan data, data sudah ada'),
      )
    } catch (error) {
      return MessageUtils.general(explained(error).message)
    }
    // Whoever did not wait is busy with the other child by now.
    if (page !== Nav.key()) {
      // The child is linked, so what is on show is refreshed, but the session does not turn to
      // that child while the parent is on another page.
      refreshShown()
      return MessageUtils.success('Perubahan tersimpan')
    }
    // The child is linked: should the switch fail, the list offers it.
    Nav.back()
    const list = Controllers.put(SwitchKtaController)
    // Not awaited: the switch goes ahead while the list loads.
    list.children.reload()
    return list.onSwitchAccount(card.userId, card.member.displayName)
  }

  /** When an answer was lost, the child may be linked already. */
  private async link(birthDate: string, userId: string) {
    try {
      await this.userRepository.addChildParent(birthDate, userId)
    } catch (error) {
      // The list of children settles it. If the child is in it, the failed call counts as done. If
      // not, or if the list fails too and counts as empty, the first error is thrown on.
      const children = await this.userRepository.getListChild().catch(() => [])
      if (!children.some((child) => child.userId === userId)) throw error
    }
  }
}

const WRONG_CARD = 'Terjadi kesalahan saat scan KTA, Mohon untuk scan ulang KTA'

/** No day that the parent picks could prove anything. */
function explainNoBirthday({ displayName, ntaPrimer, pangkalan }: UserModel) {
  Nav.back()
  return showFailureDialog('Tanggal lahir belum tercatat', {
    subTitle: 'Anak hanya dapat ditambahkan setelah verifikasi tanggal lahir',
    question: 'Ada kendala saat verifikasi?',
    onHelp: () => openMemberHelpChat({ name: displayName, nta: ntaPrimer, unit: pangkalan }),
  })
}

/**
 * Leaves the scanner before the dialog shows, so another try begins with opening the scanner
 * again.
 */
function refuse(subTitle: string) {
  Nav.back()
  return CustomInfoDialog.show('Mohon Maaf', { image: DirectoryAsset.maaf, subTitle })
}

import type { UserModel } from '@/models/user_model'
import { UserRepository } from '@/services/repository/user_repository'
import { observed } from '@/state/observed'
import { Remote } from '@/state/remote'
import { pause } from '@/utils/utility'

/** The name that is being typed at the end of a text. */
const mentionPattern = /(@[\w.]*[a-zA-Z1-9]$)/
const LONGEST = 280
const PAUSE = 300

/** A text in which people are named: they are offered while somebody types a name after "@". */
export class Mentions {
  private readonly userRepository = new UserRepository()
  text = ''
  /** Another one once the field was emptied: what is written from then on corrects nothing. */
  writing: object = {}
  /** Puts the cursor into the text field, which sets this. */
  focus?: () => void = undefined
  private typed = ''
  /** Nothing is offered without it. */
  userList?: Remote<UserModel[]> = undefined

  constructor(private readonly limit: number) {
    observed(this)
  }

  onDescriptionChanged(text: string) {
    this.text = text
    if (!text) this.writing = {}
    const typed = (text.length <= LONGEST && mentionPattern.exec(text)?.[0]) || ''
    if (typed === this.typed) return
    this.typed = typed
    this.userList = typed ? this.filterByUsername(typed) : undefined
  }

  /** Puts the whole name into the text. */
  onUserSelected({ userName }: UserModel) {
    this.typed = userName
    this.userList = undefined
    this.text = this.text.replace(mentionPattern, () => userName)
    this.focus?.()
  }

  /** Nobody is typing a name in what is put there. */
  fill(text = '') {
    this.text = text
    this.typed = ''
    this.userList = undefined
  }

  private filterByUsername(keyword: string) {
    const found = new Remote(async () => {
      await pause(PAUSE)
      const isWanted = this.typed === keyword
      return isWanted ? this.userRepository.getSearchUser({ keyword, page: 1, limit: this.limit }) : []
    })
    // Those found for the beginning of the name stay until the others are here.
    found.value = this.userList?.value
    found.start()
    return found
  }
}

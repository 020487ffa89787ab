import { compareStructural } from 'mobx'
import { type CloudDocument, cloud } from '@/platform/cloud/cloud'
import { explained } from '@/services/repository/unanswered'
import { observed } from '@/state/observed'
import { readAll } from '@/state/record'
import { ChatMessage } from '../models/chat_message'
import type { ChatChannel } from './chat_channel'

/** What a screen or two can show. */
const PAGE = 50
const newest = { by: 'created_at', count: PAGE }

/** The messages between two people, the newest first: the last ones as they come, older ones when they are asked for. */
export class ChatMessages {
  rows: ChatMessage[] = []
  error = ''
  /** Why the older ones have not come. */
  olderError = ''
  isLoading = false
  private hasBegun = false
  private hasMore = false
  /** The times between which nothing is missing here. */
  private oldest = ''
  private latest = ''
  private stop = () => {}

  constructor(private readonly channel: ChatChannel) {
    observed(this)
  }

  /** Whether it is known what was written, be it nothing. */
  get isKnown() {
    return this.hasBegun && (this.rows.length > 0 || !this.hasMore)
  }

  /** Listens until `end`, and begins anew after a failure. */
  async start() {
    this.end()
    let isOver = false
    this.stop = () => {
      isOver = true
    }
    this.error = ''
    try {
      const documents = await cloud.documents()
      if (!isOver) this.stop = documents.listen(this.channel.path, newest, this.take, this.fail)
    } catch (error) {
      if (!isOver) this.fail(error)
    }
  }

  end() {
    this.stop()
  }

  /** A failed page waits for the person to try again. */
  async loadMore() {
    if (!this.olderError) await this.retry()
  }

  async retry() {
    const { oldest } = this
    if (this.isLoading || !this.hasMore) return
    this.isLoading = true
    this.olderError = ''
    const { length } = this.rows
    try {
      const documents = await cloud.documents()
      const found = await documents.read(this.channel.path, { ...newest, upTo: oldest })
      if (oldest !== this.oldest) return
      this.oldest = timeOf(found.at(-1))
      this.hasMore = found.length === PAGE && this.oldest < oldest
      this.add(found)
    } catch (error) {
      this.olderError = explained(error).message
    } finally {
      this.isLoading = false
    }
    // All of them may have been for others.
    if (this.rows.length === length) await this.loadMore()
  }

  /** Shows a change at once: older messages tell of none by themselves. */
  replace(message: ChatMessage) {
    this.rows = this.rows.map((old) => (old.key === message.key ? message : old))
  }

  remember() {
    return this.isKnown ? this.rows.slice(0, PAGE) : undefined
  }
  /** Begins with what was seen before, until the cloud has told. */
  recall(rows: ChatMessage[]) {
    this.rows = rows
    this.hasBegun = true
  }

  private take(found: CloudDocument[]) {
    const [first, last] = [timeOf(found[0]), timeOf(found.at(-1))]
    // So much was written meanwhile that it does not reach back to what is here.
    const isApart = last > this.latest
    if (isApart || last <= this.oldest) {
      this.oldest = last
      this.hasMore = found.length === PAGE
    }
    this.latest = first
    this.add(found, isApart || !found.length ? [] : this.rows)
    this.hasBegun = true
    this.error = ''
    if (!this.rows.length) this.loadMore()
  }

  private fail(error: unknown) {
    this.error = explained(error).message
  }

  private add(found: CloudDocument[], others = this.rows) {
    const held = new Map(this.rows.map((message) => [message.key, message]))
    const read = readAll(found, ChatMessage.fromJson).filter(this.channel.holds)
    const keys = new Set(read.map(({ key }) => key))
    // A row is drawn again only when its message has changed.
    const news = read.map((message) => {
      const old = held.get(message.key)
      return old && compareStructural(old, message) ? old : message
    })
    this.rows = [...news, ...others.filter(({ key }) => !keys.has(key))].sort(newestFirst)
  }
}

const newestFirst = ({ created_at: one }: ChatMessage, { created_at: other }: ChatMessage) =>
  Number(one < other) - Number(one > other)
const timeOf = (document?: CloudDocument) => `${document?.created_at ?? ''}`

import { cloud } from '@/platform/cloud/cloud'
import { store } from '@/platform/store'
import { Lifetime } from '@/state/lifetime'
import { cprint } from '@/utils/utility'

const KEY = 'MervosaBox.Topics'

/** What the person here wants to hear of, and what is left of others until the cloud has let go of it. */
type Topics = { ours: string[]; left: string[] }

const read = (): Topics => JSON.parse(store.getItem(KEY) || '{"ours":[],"left":[]}')
const write = (topics: Topics) => store.setItem(KEY, JSON.stringify(topics))

/** What the cloud takes for the name of a topic. Nobody can send to any other. */
const isTopic = (name: string) => /^[\w.~%-]+$/.test(name)

/** The next person may want what this one leaves, so the wish that counts is the one at the end. */
async function settle(topic: string): Promise<void> {
  const isOurs = () => read().ours.includes(topic)
  const wasOurs = isOurs()
  const taken = `topic ${topic}`
  // Each is a request, and the profile that names them is loaded again and again.
  if (!wasOurs) await cloud.unsubscribe(topic)
  else if (!Lifetime.current.held.has(taken)) await cloud.subscribe(topic)
  if (wasOurs) Lifetime.current.held.set(taken, true)
  else Lifetime.current.held.delete(taken)
  if (wasOurs !== isOurs()) return settle(topic)
  const { ours, left } = read()
  write({ ours, left: left.filter((name) => name !== topic) })
}

const latest = new Map<string, Promise<void>>()
/** One after the other: a sign-out that overtakes the wish before it would leave the topic to the next person. */
function settleInTurn(topic: string) {
  const settled = (latest.get(topic) ?? Promise.resolve()).catch(() => {}).then(() => settle(topic))
  latest.set(topic, settled)
  return settled
}

/** The topics whose messages reach this device. */
export const PushTopics = {
  /** Takes these up and leaves all others. What cannot be left now, without a connection, is left the next time. */
  keep(topics: string[]) {
    const { ours: before, left } = read()
    const ours = topics.filter(isTopic)
    const all = new Set([...left, ...before, ...ours])
    write({ ours, left: [...all].filter((topic) => !ours.includes(topic)) })
    for (const topic of all) settleInTurn(topic).catch((error) => cprint(error, { errorIn: 'PushTopics' }))
  },
  /** A message may still come for somebody who was here before. */
  isForUs: (topic?: string) => !topic || read().ours.includes(topic),
}

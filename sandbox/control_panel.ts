/*
 * Serves a page of forms that change the running sandbox, and takes what they send. Each field
 * name is looked up in turn, whose functions mostly write into switches and remoteValues in place,
 * so whoever else holds these objects sees the change. Push messages take their own route to the
 * push function passed in. Afterwards the browser is sent back to the page, which is rendered
 * afresh from the current values. The routes lie outside /api/, so the delays and failures set
 * here do not touch the panel itself.
 */
import { html } from 'hono/html'
import type { BackEnd } from './core'
import { firstPeople, officialPeople, people } from './data/people'
import type { Push } from './live'

type Values = Record<string, string>
type Tools = { push: (push: Push) => void; remoteValues: Values }

const yesOrNo = { false: 'no', true: 'yes' }
const delays = { 0: 'none', 1000: '1 s', 5000: '5 s', 40000: '40 s, longer than the app waits' }
const failures = {
  none: 'as usual',
  error: 'an error',
  html: 'an HTML page',
  filter: "a network's own refusal",
  cut: 'a cut connection',
}
const updates = { none: 'none', offered: 'offered', forced: 'forced' }
const topics = ['berita', 'bukusaku', 'bukupanduan', 'elearning']
const kinds = ['REPOST', 'COMMENT', 'LIKE', 'MENTION', 'FOLLOW', 'MESSAGE', 'BERITA', 'KEGIATAN']

/**
 * With the prefix NOTIFICATION_, LIKE is stored under the key NOTIFICATION_LIKE, so the form sends
 * the long value and shows the short one.
 */
const named = (values: string[], prefix = '') => Object.fromEntries(values.map((value) => [prefix + value, value]))

/**
 * chosen must be text, since it is compared with the keys of values; when none matches, no option
 * is marked and the browser shows the first.
 */
const choice = (name: string, label: string, values: Values, chosen = '') => html`
  <label>${label}
    <select name="${name}">
      ${Object.entries(values).map(([value, text]) =>
        value === chosen
          ? html`<option value="${value}" selected>${text}</option>`
          : html`<option value="${value}">${text}</option>`,
      )}
    </select>
  </label>`

const field = (name: string, label: string, value: string) =>
  html`<label>${label} <input name="${name}" value="${value}"></label>`

/** The page on which a developer changes how the back end and the cloud behave while the app runs. */
export function controlPanel(back: BackEnd, { push, remoteValues }: Tools) {
  const { app, switches } = back
  // Read before any switch is turned, because update overwrites app_version_android and the choice
  // none has to bring this value back.
  const installed = remoteValues.app_version_android ?? ''
  let update = 'none'

  /** What each field of a form does; tests send the same fields. */
  const turn: Record<string, (value: string) => void> = {
    delay: (value) => Object.assign(switches, { delay: Number(value) }),
    failure: (failure) => Object.assign(switches, { failure }),
    sparse: (value) => Object.assign(switches, { isSparse: value === 'true' }),
    maintenance: (is_maintenance) => Object.assign(remoteValues, { is_maintenance }),
    day: (is_vantrel_day) => Object.assign(remoteValues, { is_vantrel_day }),
    // offered gives 99.0.0 with force_update 'false', forced gives the same version with 'true',
    // and none gives the installed version with 'false'. The choice itself is kept so that the
    // page can show it as selected.
    update(value) {
      update = value
      const latest = value === 'none' ? installed : '99.0.0'
      const force_update = `${value === 'forced'}`
      Object.assign(remoteValues, { app_version_android: latest, app_version_ios: latest, force_update })
    },
    expire: () => back.expireTokens(),
    // The plus turns the stored text into a number first: '1' becomes '2', where joining text
    // would give '11'.
    logout: () =>
      Object.assign(remoteValues, { force_logout_version: `${+(remoteValues.force_logout_version ?? 1) + 1}` }),
  }

  app.post('/sandbox', async (c) => {
    const values = (await c.req.parseBody()) as Values
    // Names are checked before the first value is applied, so a form with one unknown field
    // changes nothing.
    const unknown = Object.keys(values).find((name) => !turn[name])
    if (unknown) return c.text(`There is no switch "${unknown}"`, 400)
    for (const [name, value] of Object.entries(values)) turn[name]?.(value)
    return c.redirect('/sandbox', 303)
  })

  app.post('/sandbox/push', async (c) => {
    // Whatever is not named here travels as data: the page's form leaves type and key, such as
    // NOTIFICATION_LIKE and 1.
    const { topic = '', title, body, isOpened, ...data } = (await c.req.parseBody()) as Values
    push({ topic, isOpened: isOpened === 'true', message: { title, body, data } })
    return c.redirect('/sandbox', 303)
  })

  // A form without an action posts back to /sandbox. The two session buttons share one form, and
  // the browser sends only the name of the one pressed, so the other does not take effect.
  app.get('/sandbox', (c) =>
    c.html(html`<!doctype html>
<html lang="en">
  <meta name="viewport" content="width=device-width">
  <title>Sandbox</title>
  <style>
    :root { color-scheme: light dark; font: 16px/1.5 system-ui }
    body { max-width: 34rem; margin: 2rem auto; padding: 0 1rem }
    form { display: grid; grid-template-columns: minmax(0, 1fr); gap: .75rem; margin-bottom: 2.5rem }
    label { display: grid; grid-template-columns: 10rem minmax(0, 1fr); gap: .75rem; align-items: center }
    input, select, button { font: inherit; padding: .4rem .6rem }
    td { padding-right: 1rem; vertical-align: top }
  </style>
  <h1>Sandbox</h1>

  <h2>Back end</h2>
  <form method="post">
    ${choice('delay', 'Delay of each answer', delays, `${switches.delay}`)}
    ${choice('failure', 'Answers with', failures, switches.failure)}
    ${choice('sparse', 'Keeps no more than it must', yesOrNo, `${switches.isSparse}`)}
    <button>Switch</button>
  </form>

  <h2>Remote values</h2>
  <form method="post">
    ${choice('maintenance', 'Maintenance', yesOrNo, remoteValues.is_maintenance)}
    ${choice('update', 'New version', updates, update)}
    ${choice('day', "The movement's day", yesOrNo, remoteValues.is_vantrel_day)}
    <button>Switch</button>
  </form>

  <h2>Sessions</h2>
  <form method="post">
    <button name="expire">Let all access tokens expire</button>
    <button name="logout">Sign out everybody at the next start</button>
  </form>

  <h2>Push message</h2>
  <form method="post" action="/sandbox/push">
    ${choice('topic', 'To', named([...people.map(({ email }) => email.replace(/@.*/, '')), ...topics]))}
    ${field('title', 'Title', 'Mervosa')}
    ${field('body', 'Text', 'Ada kabar baru untuk Anda')}
    ${choice('type', 'About', named(kinds, 'NOTIFICATION_'))}
    ${field('key', 'Key of the record', '1')}
    ${choice('isOpened', 'Came and was tapped while the app was closed', yesOrNo)}
    <button>Send</button>
  </form>

  <h2>Accounts</h2>
  <p>The password of each is <code>mervosa1</code>.</p>
  <table>${[...people, ...officialPeople].map(({ email, about }) => html`<tr><td>${email}<td>${about}`)}</table>
  <p><a href="/api/cloud/mailbox">Mails that the cloud has sent</a></p>
</html>`),
  )
  app.get('/sandbox/accounts', (c) => c.json(firstPeople))
}

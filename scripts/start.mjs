/** Starts the sandbox and the app: in the browser, or built for a phone with "android" or "ios". */
import { spawn, spawnSync } from 'node:child_process'
import { existsSync, readFileSync } from 'node:fs'
import { createServer } from 'node:net'
import { networkInterfaces } from 'node:os'
import { fileURLToPath } from 'node:url'
import { prepare, stop } from './prepare.mjs'

const phone = process.argv[2]
process.chdir(fileURLToPath(new URL('..', import.meta.url)))

const canRun = (command) => spawnSync(command, { shell: true, stdio: 'ignore' }).status === 0
/**
 * Each check yields false when the tools are there, or else the message to stop with. For Android,
 * either of the two variables or a working adb is enough.
 */
const isMissing = {
  android: () =>
    !(process.env.ANDROID_HOME || process.env.ANDROID_SDK_ROOT || canRun('adb version')) &&
    'Building for Android needs Android Studio, with ANDROID_HOME set: https://docs.expo.dev/get-started/set-up-your-environment',
  ios: () => !canRun('xcodebuild -version') && 'Building for an iPhone needs a Mac with Xcode from the App Store.',
}

/**
 * Tries the port by listening on it, and answers true only after closing again, so that the caller
 * can take it. Nothing reserves the port in between.
 */
const isFree = (port) =>
  new Promise((resolve) => {
    const server = createServer().once('error', () => resolve(false))
    server.listen(port, () => server.close(() => resolve(true)))
  })
/**
 * Tries 20 ports in order: from 8081 it gets as far as 8100 before it gives up.
 */
async function freePort(first) {
  for (let port = first; port < first + 20; port++) if (await isFree(port)) return port
  return stop(`All ports from ${first} to ${first + 19} are taken; end one of the programs that use them.`)
}

/** Phones reach this machine by its address in the network, the browser by its name. */
function ownAddress() {
  const addresses = Object.values(networkInterfaces()).flat()
  return (phone && addresses.find(({ family, internal }) => family === 'IPv4' && !internal)?.address) || 'localhost'
}

/**
 * Ties the two lives together: when the child exits, this script ends with the same code, and when
 * this script exits, it kills the child. A child ended by a signal has a null code, which counts
 * as 0.
 */
function start(args, env, output = 'inherit') {
  const child = spawn(process.execPath, args, {
    env: { ...process.env, ...env },
    stdio: ['ignore', output, 'inherit'],
  })
  child.once('exit', (code) => process.exit(code ?? 0))
  process.once('exit', () => child.kill())
}

/**
 * Asks again 300 ms after each failure, without a limit. A refused connection counts as no answer
 * yet, since the server may still be starting.
 */
async function answerOf(address) {
  for (;;) {
    const answer = await fetch(address).catch(() => undefined)
    if (answer?.ok) return answer
    await new Promise((done) => setTimeout(done, 300))
  }
}

/**
 * A line in .env counts only if a value follows the equals sign directly; an empty or
 * commented-out one still starts the sandbox.
 */
const hasOwnBackEnd =
  !!process.env.EXPO_PUBLIC_API_URL ||
  (existsSync('.env') && /^EXPO_PUBLIC_API_URL=\S/m.test(readFileSync('.env', 'utf8')))

/**
 * Waits until the sandbox answers on localhost, but returns the address that a phone can reach,
 * too.
 */
async function startSandbox() {
  const port = await freePort(8787)
  const address = `http://${ownAddress()}:${port}`
  start(
    ['node_modules/tsx/dist/cli.mjs', 'watch', '--clear-screen=false', 'sandbox/server.ts'],
    { PORT: port },
    'ignore',
  )
  const accounts = await (await answerOf(`http://localhost:${port}/sandbox/accounts`)).json()
  return { address, accounts }
}

function tell(app, sandbox) {
  console.log(`\n  The app      ${app}`)
  if (!sandbox) return
  console.log(`  The sandbox  ${sandbox.address}/sandbox\n\n  Sign in with the password mervosa1 as`)
  for (const { email, about } of sandbox.accounts) console.log(`    ${email.padEnd(24)} ${about}`)
  console.log('\n  Ctrl-C ends it all.\n')
}

// A signal left to its default would end the process without an exit event, and the children would
// not be killed by the handlers in start.
for (const signal of ['SIGINT', 'SIGTERM']) process.once(signal, () => process.exit(0))

const missing = phone && isMissing[phone]()
if (missing) stop(missing)
prepare()
/**
 * The sandbox comes first because its address goes into the app's environment. With a back end of
 * one's own, the variable is left out.
 */
const sandbox = hasOwnBackEnd ? undefined : await startSandbox()
const port = await freePort(8081)
start(['node_modules/expo/bin/cli', ...(phone ? [`run:${phone}`] : ['start']), '--port', port], {
  EXPO_NO_TELEMETRY: '1',
  EXPO_NO_DEPENDENCY_VALIDATION: '1',
  ...(sandbox && { EXPO_PUBLIC_SANDBOX_URL: `${sandbox.address}/api/` }),
})
if (!phone) await answerOf(`http://localhost:${port}/status`)
tell(phone ? 'opens on the phone when it is built' : `http://localhost:${port}`, sandbox)

import { readdirSync, readFileSync } from 'node:fs'
import vm from 'node:vm'

export type Os = 'android' | 'ios'
// biome-ignore lint/suspicious/noExplicitAny: what React Native and native code hand each other has no types
type Any = any
type Native = { tag: number; name: string; props: Any; children: Native[]; drawn: Any }

const SIZE = { width: 390, height: 844, scale: 2, fontScale: 1 }
const KEYBOARD = 300
/** Native parts that a build without Firebase, or without Expo's own services, leaves out. */
const ABSENT =
  /^(Expo(Go|Updates|Observe|AppMetrics|ModulesCore)|NativeUnimoduleProxy|ExponentConstants|EX|NativeRNFB|Native\w+(Observer|Performance)Cxx)/
/** Nobody sends pushes or messages here, nothing greets people after the start, and other servers are out of reach. */
const UNANSWERED = /pushes|after=\d|coachmark|aktivitas-harian|youtube/

export const bundleOf = (os: Os) => {
  const folder = `dist/_expo/static/js/${os}`
  return `${folder}/${readdirSync(folder)[0]}`
}

/** Native code that takes every call and answers nothing, but for what `own` answers. */
const native = (own: Any = {}, hear?: (call: string, args: unknown[]) => void) =>
  new Proxy(own, {
    get: (_, name: string) => {
      if (name in own || typeof name === 'symbol' || name === 'then') return own[name]
      own[name] = function (this: unknown, ...args: unknown[]) {
        if (new.target) return
        hear?.(name, args)
        for (const answer of args) if (/^(is|getCurrent)/.test(name) && typeof answer === 'function') answer(false)
        if (name === 'addListener') return { remove() {} }
        return /Async$|^getInitial/.test(name) ? Promise.resolve(null) : name === 'getConstants' ? {} : undefined
      }
      return own[name]
    },
  })

const textOf = (view: Native): string => view.props.text ?? view.children.map(textOf).join('')
const everyView = (views: Native[]): Native[] => views.flatMap((view) => [view, ...everyView(view.children)])
const change = (view: Native, props: object, children = view.children): Native => ({
  ...view,
  props: { ...view.props, ...props },
  children,
})

class SharedObject {
  addListener(_event: string, _hear: (details: object) => void) {
    return { remove() {} }
  }
  removeListener() {}
  removeAllListeners() {}
  release() {}
}

class AudioPlayer extends SharedObject {
  currentStatus = { playing: false, currentTime: 0, duration: 60 }
  private hear = (_status: object) => {}
  addListener(_event: string, hear: typeof this.hear) {
    this.hear = hear
    return { remove() {} }
  }
  private turn(playing: boolean) {
    this.currentStatus = { ...this.currentStatus, playing }
    this.hear(this.currentStatus)
  }
  play = () => this.turn(true)
  pause = () => this.turn(false)
}

/** What a phone remembers of who signed in. */
function storeOf(uid: string) {
  const user = JSON.stringify({ uid, email: `${uid}@mervosa.test`, idToken: `id/${uid}` })
  return new Map([['sandbox.user', user]])
}

/** The key-value store and the keychain. */
function storage(stored: Map<string, string>) {
  return {
    ExpoSecureStore: {
      getValueWithKeySync: (key: string) => stored.get(key) ?? null,
      setValueWithKeySync: (value: string, key: string) => stored.set(key, value),
    },
    ExpoSQLite: native({
      defaultDatabaseDirectory: '/',
      NativeDatabase: class extends SharedObject {
        initSync() {}
        execSync() {}
        prepareSync = (statement: Any, sql: string) => Object.assign(statement, { sql })
      },
      NativeStatement: class extends SharedObject {
        sql = ''
        runSync(_: unknown, { 0: key, 1: value }: string[]) {
          if (this.sql.startsWith('INSERT')) stored.set(`${key}`, `${value}`)
          if (this.sql.startsWith('DELETE')) stored.delete(`${key}`)
          const found = stored.get(`${key}`)
          return { changes: 1, lastInsertRowId: 0, firstRowValues: found === undefined ? null : [found] }
        }
        getColumnNamesSync = () => ['value']
        stepSync() {}
        finalizeSync() {}
      },
    }),
  }
}

/** Sends the app's requests to the sandbox, and counts those on their way. */
function network(baseURL: string) {
  const counted = { onTheirWay: 0 }
  const module = {
    NativeResponse: class extends SharedObject {
      status = 0
      _rawHeaders: unknown = []
      startStreaming = async () => new Uint8Array()
    },
    NativeRequest: class extends SharedObject {
      constructor(readonly response: Any) {
        super()
      }
      cancel() {}
      async start(url: string, { method, headers }: RequestInit, body: Uint8Array<ArrayBuffer> | null) {
        if (UNANSWERED.test(url)) return new Promise(() => {})
        counted.onTheirWay++
        const answer = await fetch(new URL(url, baseURL), { method, headers, body })
        const content = new Uint8Array(await answer.arrayBuffer())
        counted.onTheirWay--
        const own = { status: answer.status, _rawHeaders: [...answer.headers], startStreaming: async () => content }
        for (const [name, value] of Object.entries(own)) Object.defineProperty(this.response, name, { value })
      }
    },
  }
  return { counted, module }
}

/** How bright the screen is, between 0 and 1. Only Android takes back by itself what an app has changed. */
function light() {
  const set = 0.4
  let level = set
  const module = native({
    getBrightnessAsync: async () => level,
    async setBrightnessAsync(value: number) {
      level = value
    },
    async restoreSystemBrightnessAsync() {
      level = set
    },
  })
  return { set, level: () => level, module }
}

/**
 * Starts the exported app as a phone does: in an engine without a browser, on React Native's own code.
 * `stored` is what it has kept since the start before.
 */
export function startPhone(os: Os, baseURL = '', uid = '', stored = storeOf(uid)) {
  const app = vm.createContext({})
  const phone: Any = vm.runInContext('globalThis', app)
  const errors: string[] = []
  const guarded =
    (call: (...args: Any[]) => unknown) =>
    (...args: unknown[]) => {
      try {
        return call(...args)
      } catch (error) {
        errors.push(`${(error as Error).stack}`)
      }
    }

  let shown: Native[] = []
  let drawnAt = 0
  let tell: (drawn: unknown, event: string, details: object) => void
  let reject: (id: number, reason: unknown) => void = () => {}
  const seen = new Set<number>()
  const fire = (view: Native, event: string, details = {}) =>
    guarded(tell)(view.drawn, event, { target: view.tag, ...details })
  const layOut = () => {
    for (const view of everyView(shown).filter(({ tag }) => !seen.has(tag))) {
      seen.add(view.tag)
      const frame = { x: 0, y: 0, ...SIZE }
      if (view.name === 'RNCSafeAreaProvider')
        fire(view, 'topInsetsChange', { frame, insets: { top: 24, right: 0, bottom: 0, left: 0 } })
      if (view.props.onLayout) fire(view, 'topLayout', { layout: frame })
    }
  }
  const measure = (...args: Any[]) => args.at(-1)(0, 0, 100, 40, 0, 0)
  const calls: { call: string; args: Any[] }[] = []
  const hear = (call: string, args: unknown[]) => calls.push({ call, args })
  const parts = (own: Any) => (name: string) => {
    if (!ABSENT.test(name)) own[name] ??= native({}, hear)
    return own[name]
  }
  const turboModule = parts({
    AppState: native({
      getConstants: () => ({ initialAppState: 'active' }),
      getCurrentAppState: (tell: (state: object) => void) => tell({ app_state: 'active' }),
    }),
    DeviceInfo: native({ getConstants: () => ({ Dimensions: { window: SIZE, screen: SIZE } }) }),
    ExceptionsManager: native({ reportException: ({ message }: Error) => errors.push(message.slice(0, 300)) }),
    NativeDOMCxx: native({ isConnected: () => true, measure, measureInWindow: measure, measureLayout: measure }),
    NativeMicrotasksCxx: { queueMicrotask: (call: () => void) => queueMicrotask(guarded(call)) },
    RNViewShot: native({
      async captureRef(tag: number) {
        hear('captureRef', everyView(everyView(shown).filter((view) => view.tag === tag)))
        throw new Error('no memory left')
      },
    }),
    IntentAndroid: native({
      async openURL(address: string) {
        hear('openURL', [address])
        if (address.startsWith('missing:')) throw new Error('no app for it')
      },
    }),
    PlatformConstants: native({ getConstants: () => ({ Version: 34, osVersion: '18.0', reactNativeVersion: {} }) }),
    SourceCode: native({ getConstants: () => ({ scriptURL: 'assets://index.bundle' }) }),
  })
  const { counted, module: ExpoFetchModule } = network(baseURL)
  const { module: ExpoBrightness, ...brightness } = light()
  const getDocumentAsync = () => Promise.reject(new Error('no space left'))
  const expoModule = parts({
    ExpoFetchModule,
    ExpoBrightness,
    ExpoDocumentPicker: native({ getDocumentAsync }),
    ExpoAudio: native({ AudioPlayer }, hear),
    ...storage(stored),
  })

  const started: Any = {}
  let isTyping = false
  const moveKeyboard = (isShown: boolean) => {
    isTyping = isShown
    const height = isShown ? KEYBOARD : 0
    const endCoordinates = { screenX: 0, screenY: SIZE.height - height, width: SIZE.width, height }
    started.RCTDeviceEventEmitter().emit(isShown ? 'keyboardDidShow' : 'keyboardDidHide', { endCoordinates })
  }
  const later = (set: typeof setInterval) => (call: () => void, time?: number) => Number(set(guarded(call), time))
  Object.assign(phone, {
    global: phone,
    setTimeout: later(setTimeout),
    setInterval: later(setInterval),
    requestAnimationFrame: later(setTimeout),
    clearTimeout,
    clearInterval,
    cancelAnimationFrame: clearTimeout,
    TextEncoder,
    nativeLoggingHook: (text: string, level: number) => level > 2 && errors.push(text.slice(0, 300)),
    HermesInternal: {
      hasPromise: () => true,
      enablePromiseRejectionTracker: ({ onUnhandled }: { onUnhandled: typeof reject }) => {
        reject = onUnhandled
      },
    },
    RN$Bridgeless: true,
    RN$registerCallableModule: (name: string, load: () => unknown) => {
      started[name] = load
    },
    __turboModuleProxy: turboModule,
    __nativeComponentRegistry__hasComponent: () => true,
    nativeModuleProxy: new Proxy({}, { get: (_, name: string) => turboModule(name) }),
    nativeFabricUIManager: native({
      createNode: (tag: number, name: string, _: number, props: object, drawn: unknown): Native => {
        return { tag, name, props: { ...props }, drawn, children: [] }
      },
      cloneNodeWithNewChildren: (view: Native) => change(view, {}, []),
      cloneNodeWithNewProps: change,
      cloneNodeWithNewChildrenAndProps: (view: Native, props: object) => change(view, props, []),
      dispatchCommand: (view: Native, command: string, args: unknown[]) => {
        hear(command, args)
        if (command !== 'blur') return
        fire(view, 'topBlur')
        moveKeyboard(false)
      },
      createChildSet: () => [],
      appendChild: (view: Native, child: Native) => view.children.push(child),
      appendChildToSet: (views: Native[], child: Native) => views.push(child),
      completeRoot: (_: number, views: Native[]) => {
        shown = views
        drawnAt = Date.now()
        setTimeout(layOut)
      },
      registerEventHandler: (handler: typeof tell) => {
        tell = handler
      },
      unstable_getCurrentEventPriority: () => 32,
    }),
    expo: {
      EventEmitter: SharedObject,
      SharedObject,
      SharedRef: SharedObject,
      NativeModule: SharedObject,
      modules: new Proxy({}, { get: (_, name: string) => expoModule(name) }),
      getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
    },
  })
  // Hermes has less of it than Node.
  vm.runInContext(
    'Intl = { Collator: Intl.Collator, DateTimeFormat: Intl.DateTimeFormat, NumberFormat: Intl.NumberFormat }',
    app,
  )
  vm.runInContext(readFileSync(bundleOf(os), 'utf8'), app, { filename: `${os}.js` })
  started.AppRegistry().runApplication('main', { rootTag: 1 })

  const nameOf = (view: Native) => view.props.accessibilityLabel ?? textOf(view)
  const findPressable = (name: string | RegExp) => {
    const isIt = (view: Native) => (typeof name === 'string' ? nameOf(view) === name : name.test(nameOf(view)))
    const view = everyView(shown).findLast((view) => view.drawn.memoizedProps?.onClick && isIt(view))
    if (!view) throw new Error(`Nothing to press is called ${name}`)
    return view
  }
  /** Answers how to take the finger away. */
  const touch = (view: Native) => {
    // No two views are in the same place, where a second tap would belong to the first.
    const finger = { identifier: 0, pageX: 100 * view.tag, pageY: 1, target: view.tag, timestamp: Date.now() }
    fire(view, 'topTouchStart', { ...finger, touches: [finger], changedTouches: [finger] })
    return () => fire(view, 'topTouchEnd', { ...finger, touches: [], changedTouches: [finger] })
  }
  return {
    errors,
    brightness,
    stored,
    /** Comes to the front, or makes way for the camera or another app. */
    turn: (app_state: 'active' | 'background') =>
      started.RCTDeviceEventEmitter().emit('appStateDidChange', { app_state }),
    /** What native code was called with, the last time. */
    lastCall: (name: string) => calls.findLast(({ call }) => call === name)?.args,
    /** Lets a promise fail that nobody waits for. */
    reject: (reason: Error) => reject(1, reason),
    /** What stands on the screen and on the pages below it. */
    texts: () =>
      everyView(shown)
        .filter(({ name }) => name === 'RCTText')
        .map(textOf),
    /** A phone refuses to draw these. */
    looseTexts: () =>
      everyView(shown)
        .filter(({ name }) => !name.endsWith('Text'))
        .flatMap(({ children }) => children.filter(({ name }) => name === 'RCTRawText').map(textOf)),
    /** Begins to write in a field, which brings the keyboard. */
    write(name: string, text?: string) {
      const field = everyView(shown).findLast((view) => /TextInput/.test(view.name) && nameOf(view) === name)
      if (!field) throw new Error(`Nothing to write in is called ${name}`)
      fire(field, 'topFocus')
      moveKeyboard(true)
      if (text) fire(field, 'topChange', { text, eventCount: 1 })
    },
    keyboard: {
      isShown: () => isTyping,
      /** That of a web page in the app, which no field of the app's own answers for. */
      show: () => moveKeyboard(true),
      isBelow: (text: string) =>
        everyView(shown).some((view) => view.props.paddingBottom === KEYBOARD && textOf(view).includes(text)),
    },
    press: (name: string | RegExp) => touch(findPressable(name))(),
    /** Leaves the finger there, and answers how to take it away. */
    hold: (name: RegExp) => touch(findPressable(name)),
    areScrolled: () =>
      everyView(shown)
        .filter((view) => view.name === 'RCTScrollView')
        .every((view) => view.props.scrollEnabled !== false),
    webPage: {
      address: () => everyView(shown).findLast(({ name }) => name === 'RNCWebView')?.props.newSource?.uri,
      /** Follows a link of the page. */
      leave: (url: string) => {
        const view = everyView(shown).findLast(({ name }) => name === 'RNCWebView')
        fire(view as Native, 'topShouldStartLoadWithRequest', { url, lockIdentifier: 1 })
      },
    },
    /** Opens a page by its route in place of the one shown, through the navigator around it. */
    open(name: string, arg?: unknown) {
      let part = everyView(shown).find((view) => view.name === 'RNSScreen')?.drawn
      while (!part.memoizedProps?.linking) part = part.return
      part.memoizedProps.ref.current.dispatch({ type: 'REPLACE', payload: { name: 'page', params: { name, arg } } })
    },
    /** Waits until all is answered and drawn. */
    async settle() {
      const start = Date.now()
      drawnAt = start
      while (Date.now() - start < 3000 && (counted.onTheirWay || Date.now() - drawnAt < 50))
        await new Promise((done) => setTimeout(done, 10))
    },
  }
}

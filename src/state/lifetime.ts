/** The time between one sign-in or sign-out and the next. What began in it ends with it, whoever takes the phone then. */
export class Lifetime {
  static current = new Lifetime()

  isOver = false
  /** What has been read and stays the same in this session, such as the stored values that belong to it. */
  readonly held = new Map<string, unknown>()
  /** The renewal of the tokens for which all requests wait. */
  renewal?: Promise<void> = undefined
  private readonly endings = new Set<() => void>()

  static end() {
    const { current } = Lifetime
    Lifetime.current = new Lifetime()
    current.isOver = true
    for (const end of current.endings) end()
  }

  /** Settles only while the session lasts, so that nothing which waits for the work goes on for the next person. */
  keep<T>(work: Promise<T>, end = () => {}) {
    this.endings.add(end)
    const whileItLasts =
      <V>(settle: (value: V) => void) =>
      (value: V) => {
        this.endings.delete(end)
        if (!this.isOver) settle(value)
      }
    return new Promise<T>((resolve, reject) => work.then(whileItLasts(resolve), whileItLasts(reject)))
  }
}

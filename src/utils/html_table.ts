import type { Block } from './html_reader'

/** What stands in it, over how many columns. */
export type Cell = { blocks: Block[]; columns: number }

/** More than a screen can show, and few enough to count through for each cell. */
const MOST = 50
const within = (count: number) => Math.min(MOST, Math.max(1, count || 1))

/** Puts the cells of a table into their columns. */
export class HtmlTable {
  readonly rows: Cell[][] = []
  private column = 0
  /** How many rows further down the cells of each column reach. */
  private readonly below: number[] = []

  beginRow() {
    this.leaveRoom()
    this.rows.push([])
    this.column = 0
  }

  addCell(columns: number, height: number) {
    if (!this.rows.length) this.beginRow()
    this.leaveRoom()
    const cell: Cell = { blocks: [], columns: within(columns) }
    for (let count = 0; count < cell.columns; count++) this.below[this.column++] = within(height) - 1
    this.rows.at(-1)?.push(cell)
    return cell
  }

  /** For cells that reach down from above. */
  private leaveRoom() {
    for (let rest = this.below[this.column]; rest; rest = this.below[this.column]) {
      this.below[this.column++] = rest - 1
      this.rows.at(-1)?.push({ blocks: [], columns: 1 })
    }
  }
}

// @vitest-environment jsdom
import { openPart } from './zz_pages'

openPart(4)

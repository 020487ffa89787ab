// @vitest-environment jsdom
import { openPart } from './pages'

openPart(4)

/*
 * Starts the server with settings from the environment, prints its address, and exits with code 1
 * if that fails.
 */
import { serveSandbox } from './serve'

const { PORT = 8787, APP_FOLDER = 'dist' } = process.env

serveSandbox(Number(PORT), APP_FOLDER).then(console.log, ({ message }) => {
  console.error(message)
  process.exit(1)
})

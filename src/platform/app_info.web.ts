import { name, version } from '../../package.json'

export const appInfo = { name: name.replace('m', 'M'), version, packageName: 'id.mervosa.app' }

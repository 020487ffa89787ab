import { ConfigApps } from '@/config/config_apps'

export const hasFirebase = () => !!ConfigApps.firebase

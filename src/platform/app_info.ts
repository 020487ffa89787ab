import * as Application from 'expo-application'

export const appInfo = {
  name: Application.applicationName ?? 'Mervosa',
  version: Application.nativeApplicationVersion ?? '',
  packageName: Application.applicationId ?? '',
}

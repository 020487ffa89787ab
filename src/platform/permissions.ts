import { Camera } from 'expo-camera'
import { requestMediaLibraryPermissionsAsync } from 'expo-image-picker'
import { requestForegroundPermissionsAsync } from 'expo-location'
import { requestPermissionsAsync } from 'expo-notifications'
import { Linking } from 'react-native'
import { DialogUtils } from '@/utils/dialog_utils'

/** Phones show one question at a time, and none that has been answered. */
export async function requestPermissions() {
  await requestPermissionsAsync()
  await requestForegroundPermissionsAsync()
  await Camera.requestCameraPermissionsAsync()
  await requestMediaLibraryPermissionsAsync()
}

/** Leads to the settings: phones do not ask again for what was refused. */
export async function askForPlace() {
  const title = 'Izinkan akses lokasi di pengaturan ponsel'
  if (await DialogUtils.showConfirmDialog({ title, textButtonConfirm: 'Pengaturan' })) Linking.openSettings()
}

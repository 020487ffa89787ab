import { Camera } from 'expo-camera'
import { requestMediaLibraryPermissionsAsync } from 'expo-image-picker'
import { requestForegroundPermissionsAsync } from 'expo-location'
import { requestPermissionsAsync } from 'expo-notifications'

/** Phones show one question at a time, and none that has been answered. */
export async function requestPermissions() {
  await requestPermissionsAsync()
  await requestForegroundPermissionsAsync()
  await Camera.requestCameraPermissionsAsync()
  await requestMediaLibraryPermissionsAsync()
}

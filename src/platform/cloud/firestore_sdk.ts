export { addDoc, collection, doc, getFirestore, onSnapshot, setDoc } from '@react-native-firebase/firestore'

export { addDoc, collection, doc, getFirestore, onSnapshot, setDoc } from 'firebase/firestore'

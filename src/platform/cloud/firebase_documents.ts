import type { CloudDocuments } from './cloud'
import { addDoc, collection, doc, getFirestore, onSnapshot, setDoc } from './firestore_sdk'

const at = (path: string) => collection(getFirestore(), path)

export const firebaseDocuments: CloudDocuments = {
  listen: (path, onChange, onFailure) =>
    onSnapshot(at(path), ({ docs }) => onChange(docs.map((found) => ({ ...found.data(), key: found.id }))), onFailure),
  async write(path, document, key) {
    if (key) await setDoc(doc(at(path), key), document)
    else await addDoc(at(path), document)
  },
}

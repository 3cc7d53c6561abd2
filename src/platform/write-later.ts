/**
 * Writes that wait for the network, for what happens by itself, such as a read mark or a log's entry.
 * What people press a button for is written by `write-now`, which tells when it can't be done.
 */
export {
  addDoc as addLater,
  setDoc as setLater,
  updateDoc as updateLater,
} from "firebase/firestore";

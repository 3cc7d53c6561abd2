/**
 * Writes that wait for the network: for automatic changes such as read marks and log entries.
 * When somebody presses a button, use `write-now`, which reports failures.
 */
export {
  addDoc as queueAdd,
  setDoc as queueSet,
  updateDoc as queueUpdate,
} from "firebase/firestore";

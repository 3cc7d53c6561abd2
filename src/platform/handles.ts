import { initializeApp } from "firebase/app";
import {
  type Auth,
  browserLocalPersistence,
  connectAuthEmulator,
  indexedDBLocalPersistence,
  initializeAuth,
} from "firebase/auth";
import { connectFirestoreEmulator, type Firestore, getFirestore } from "firebase/firestore";
import { FIREBASE_WEB_CONFIG, IS_LOCAL, LOCAL_HOST, LOCAL_PORT } from "./settings";

/** The page's only connection to the platform. All other modules import these handles. */
export const firebaseApp = initializeApp(FIREBASE_WEB_CONFIG);

// With a pop-up resolver here, every page would load Google's script.
export const auth: Auth = initializeAuth(firebaseApp, {
  persistence: [indexedDBLocalPersistence, browserLocalPersistence],
});

export const db: Firestore = getFirestore(firebaseApp);

if (IS_LOCAL) {
  connectAuthEmulator(auth, `http://${LOCAL_HOST}:${LOCAL_PORT}`, { disableWarnings: true });
  // Browsers open at most six connections per host name, and every tab keeps two open.
  const ownName = LOCAL_HOST.endsWith("localhost")
    ? `tab-${crypto.randomUUID()}.localhost`
    : LOCAL_HOST;
  connectFirestoreEmulator(db, ownName, LOCAL_PORT);
}

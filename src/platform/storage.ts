import { connectStorageEmulator, getStorage } from "firebase/storage";
import { firebaseApp, localHost } from "./handles";
import { IS_LOCAL, LOCAL_PORT } from "./settings";

/** Loads with the first page that keeps or shows files. */
export const storage = getStorage(firebaseApp);

if (IS_LOCAL) connectStorageEmulator(storage, localHost, LOCAL_PORT);

import { connectStorageEmulator, getStorage } from "firebase/storage";
import { firebaseApp } from "./handles";
import { IS_LOCAL, LOCAL_HOST, LOCAL_PORT } from "./settings";

/** Loads with the first page that uploads or shows files. */
export const storage = getStorage(firebaseApp);

if (IS_LOCAL) connectStorageEmulator(storage, LOCAL_HOST, LOCAL_PORT);

import { connectStorageEmulator, getStorage } from "firebase/storage";
import { firebaseApp } from "./handles";
import { IS_LOCAL, LOCAL_HOST, LOCAL_PORT } from "./settings";

// The SDK sends again after an error, but doesn't listen for time-outs: an upload would wait for
// ever.
const { open } = XMLHttpRequest.prototype;
XMLHttpRequest.prototype.open = function (...address: unknown[]) {
  this.addEventListener("timeout", () => this.dispatchEvent(new ProgressEvent("error")));
  open.apply(this, address as Parameters<typeof open>);
};

/** Loads with the first page that uploads or shows files. */
export const storage = getStorage(firebaseApp);

if (IS_LOCAL) connectStorageEmulator(storage, LOCAL_HOST, LOCAL_PORT);

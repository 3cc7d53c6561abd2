import { doc } from "firebase/firestore";
import { db } from "../platform/handles";
import { useLiveDocument } from "../platform/live";
import { readPlatformConfig } from "./platform-settings";

/** Where customers of older requests write and pay; empty while it isn't known. */
export const useZemoraNumber = (): string =>
  useLiveDocument(
    doc(db, "settings/platformConfig"),
    (document) => readPlatformConfig(document.data()).zemoraWhatsapp,
    { tag: "[older requests] the service's number could not be read:" },
  ).value ?? "";

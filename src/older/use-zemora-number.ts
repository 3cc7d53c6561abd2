import { doc } from "firebase/firestore";
import { db } from "../platform/handles";
import { useLiveDocument } from "../platform/live";
import { readPlatformConfig } from "./platform-settings";

/** The phone number for customers of older requests; empty while loading. */
export const useZemoraNumber = (): string =>
  useLiveDocument(
    doc(db, "settings/platformConfig"),
    (document) => readPlatformConfig(document.data()).zemoraWhatsapp,
    { tag: "[older requests] the service's number could not be read:" },
  ).value ?? "";

/*
 * Loads the owners' settings straight from Firestore, but sends each change to a named server
 * operation through `callOperation`. The options mark which calls merely read and which may be
 * repeated, and give the text to show on failure.
 */
import { doc, getDocFromServer } from "firebase/firestore";
import { SECOND_MS } from "../lib/time";
import { db } from "../platform/handles";
import { callOperation } from "../platform/operations";
import { type MasterSettings, toMasterSettings } from "./master-settings";
import type { MasterSettingsChange, P2pArchiveStep, PathaoLogin } from "./operations";

/**
 * Read from the server: saving a form filled from an old cache would undo another owner's change.
 */
const read = async (path: string) => (await getDocFromServer(doc(db, path))).data();

/** Rejects if any part can't be read. */
export async function loadMasterSettings(): Promise<MasterSettings> {
  // The three reads run side by side. `Promise.all` rejects as soon as one fails, so no form gets
  // half of the settings.
  const [prices, fxRate, orderSettings] = await Promise.all([
    read("config/masterPricing"),
    read("config/fxRate"),
    read("config/orderSettings"),
  ]);
  return toMasterSettings(prices, fxRate, orderSettings);
}

const SAVE_FAILURE = "Could not save. Try again.";

export const saveMasterSettings = (change: MasterSettingsChange) =>
  callOperation("adminSaveMasterSettings", change, { fallback: SAVE_FAILURE, isRepeatable: true });

export const readSecretsStatus = () =>
  callOperation("adminSecretsStatus", {}, { fallback: "Could not read the keys.", isRead: true });

/**
 * Not marked as repeatable, unlike the saves: saving the same values twice ends in the same state,
 * but a second new key isn't the first one.
 */
export const rotatePaymentSmsKey = () =>
  callOperation("adminRotatePaymentSmsKey", {}, { fallback: "Could not make a new key." });

export const savePathaoLogin = (login: PathaoLogin) =>
  callOperation("adminSavePathao", login, {
    fallback: "Could not save the Pathao login.",
    isRepeatable: true,
  });

export const runP2pArchive = (step: P2pArchiveStep) =>
  callOperation("p2pArchive", step, {
    fallback: "Couldn't finish. Check your connection and try again.",
    timeout: 310 * SECOND_MS,
  });

/*
 * Loads the master settings from three Firestore documents and saves changes to them. Reading goes
 * straight to the database, while saving goes through a named operation that takes only the
 * changed parts.
 */
import { doc, getDoc } from "firebase/firestore";
import { db } from "../platform/handles";
import { callOperation } from "../platform/operations";
import { type MasterSettings, toMasterSettings } from "./master-settings";
import type { MasterSettingsChange } from "./operations";

/**
 * Gives undefined for a document that doesn't exist, so toMasterSettings has to cope with missing
 * parts.
 */
const read = async (path: string) => (await getDoc(doc(db, path))).data();

/** Reads the settings once. It rejects when any part of them can't be read. */
export async function loadMasterSettings(): Promise<MasterSettings> {
  // The three reads run side by side, and their order here must match the names on the left.
  const [prices, fxRate, orderSettings] = await Promise.all([
    read("config/masterPricing"),
    read("config/fxRate"),
    read("config/orderSettings"),
  ]);
  return toMasterSettings(prices, fxRate, orderSettings);
}

export const SAVE_FAILURE = "Could not save. Try again.";

export const saveMasterSettings = (change: MasterSettingsChange) =>
  callOperation("adminSaveMasterSettings", change, { fallback: SAVE_FAILURE });

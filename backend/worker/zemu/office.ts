import type { Bilingual } from "../../../src/lib/sentence";
import { storedSettings } from "../inbox/settings";
import type { Question } from "./topic";

export const OFFICE_QUESTION = "Where is the Dhaka office?";

/** Stands among the help texts for what `officeText` says at the moment. */
export const OFFICE_TEXT = "office";

/** Where the office is, as the owners have told the assistant; null while it is to mention none. */
export function officeText({ store }: Question): Bilingual | null {
  const { officeAddress } = storedSettings(store);
  if (!officeAddress.trim()) return null;
  return {
    en: `Our office in Bangladesh: ${officeAddress}. Please message us before you come, so that somebody is there for you.`,
    bn: `আমাদের বাংলাদেশ অফিস: ${officeAddress}। আসার আগে একটা মেসেজ দিন, যাতে কেউ থাকেন।`,
  };
}

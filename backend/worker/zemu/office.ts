import type { Bilingual } from "../../../src/lib/sentence";
import { storedAgentSettings } from "../inbox/settings";
import type { Question } from "./topic";

/**
 * The office's address as the owners have set it, or null if the assistant shouldn't mention it.
 */
export function officeText({ store }: Question): Bilingual | null {
  const { officeAddress } = storedAgentSettings(store);
  if (!officeAddress.trim()) return null;
  return {
    en: `Our office in Bangladesh: ${officeAddress}. Please message us before you come, so that somebody is there for you.`,
    bn: `আমাদের বাংলাদেশ অফিস: ${officeAddress}। আসার আগে একটা মেসেজ দিন, যাতে কেউ থাকেন।`,
  };
}

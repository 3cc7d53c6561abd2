import type { User } from "firebase/auth";
import { doc, getDoc, serverTimestamp } from "firebase/firestore";
import { localStore } from "../lib/browser-storage";
import { db } from "../platform/handles";
import { updateNow } from "../platform/write-now";

/** The account and language that this browser has stored last. */
const KEPT_KEY = "zemora_lang_kept";

/** Stores in which language a customer reads the site, so that letters come in the same one. */
export async function keepLanguage(user: User, language: "en" | "bn"): Promise<void> {
  const { uid } = user;
  const kept = `${uid} ${language}`;
  if (localStore.get(KEPT_KEY) === kept) return;
  const profile = doc(db, "v4Users", uid);
  try {
    if (!(await getDoc(profile)).exists()) {
      // The new profile has the language of its page.
      const { finishRegistration } = await import("./sign-in");
      await finishRegistration(user);
      return;
    }
    await updateNow(profile, { language, updatedAt: serverTimestamp() });
    localStore.set(KEPT_KEY, kept);
  } catch (error) {
    console.error("[language] could not be stored:", error);
  }
}

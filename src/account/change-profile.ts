/*
 * Creates a user's record in `v4Users` and saves later edits to it. An update first calls
 * `ensureV4UserProfile`, so there is a record before `saveEdit` works on it. Both steps of an
 * update run inside `attempt`; called directly, `ensureV4UserProfile` rejects when its transaction
 * fails.
 */
import type { User } from "firebase/auth";
import { doc, serverTimestamp } from "firebase/firestore";
import { pageLanguage } from "../base/lang";
import { latinDigits } from "../lib/numbers";
import type { Edit } from "../lib/record-edit";
import { attempt, type Result } from "../lib/result";
import { db } from "../platform/handles";
import { saveEdit } from "../platform/save-edit";
import { runTransaction } from "../platform/transaction";
import { OWN_PROFILE, type OwnProfile } from "./profile";

/** The details entered at registration. */
export type RegistrationDetails = { fullName?: string; phone?: string };

/** Creates the profile; an existing one stays unchanged. */
export async function ensureV4UserProfile(
  user: User,
  person: RegistrationDetails = {},
): Promise<void> {
  const profile = doc(db, "v4Users", user.uid);
  await runTransaction(db, async (transaction) => {
    // Makes repeated calls harmless to the stored details, which matters because each update comes
    // through here.
    if ((await transaction.get(profile)).exists()) return;
    // An empty `fullName` falls back to the display name because of `||`, whereas `??` keeps an
    // empty `phone` as entered. A page language other than "bn" is stored as "en".
    transaction.set(profile, {
      uid: user.uid,
      email: user.email ?? "",
      fullName: person.fullName || user.displayName || "",
      phone: person.phone ?? "",
      whatsapp: "",
      address: "",
      language: pageLanguage() === "bn" ? "bn" : "en",
      isSellerApproved: false,
      role: "customer",
      sellerApplicationStatus: "none",
      createdAt: serverTimestamp(),
      updatedAt: serverTimestamp(),
    });
  });
}

/** Saves the fields that users can change themselves. */
export const updateV4UserProfile = (user: User, edit: Edit<OwnProfile>): Promise<Result> =>
  attempt(
    async () => {
      await ensureV4UserProfile(user);
      await saveEdit<OwnProfile>(
        {
          record: doc(db, "v4Users", user.uid),
          read: (document) => OWN_PROFILE(document.data()),
          // `phone` and `whatsapp` are converted only when the edit contains them; if one is
          // undefined, the write does not mention it and the stored number stays.
          write: ({ phone, whatsapp, ...changes }) => ({
            ...changes,
            ...(phone !== undefined && { phone: latinDigits(phone) }),
            ...(whatsapp !== undefined && { whatsapp: latinDigits(whatsapp) }),
            updatedAt: serverTimestamp(),
          }),
        },
        edit,
      );
    },
    {
      tag: "[v4 auth] updateV4UserProfile failed:",
      fallback: {
        en: "Could not save your changes. Refresh and try again.",
        bn: "সেভ হয়নি। পেজটি রিফ্রেশ করে আবার চেষ্টা করুন।",
      },
    },
  );

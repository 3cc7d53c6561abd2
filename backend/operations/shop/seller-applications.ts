/*
 * Turns a change of a member's application status into a notice, and keeps the time of the first
 * approval. The new status picks its text and link from a table, and the notice and the time then
 * go out in one write.
 */
import { sellerPaths } from "../../../src/base/paths";
import { asText } from "../../../src/lib/records";
import { joinSentences } from "../../../src/lib/sentence";
import { endSentence } from "../../../src/lib/words";
import { Time } from "../../platform/values";
import type { Store, StoredChange } from "../../store";
import { notify, type StoredNotice } from "../account/notifications";

type News = Omit<StoredNotice, "userId">;

/**
 * A status that has no entry here, such as an empty one, sends nothing.
 */
const NEWS: Record<string, (note: string) => News> = {
  pending: () => ({
    type: "seller_application_submitted",
    body: {
      en: "Zemora checks your details and may call you.",
      bn: "Zemora আপনার তথ্য দেখছে, প্রয়োজনে ফোন করবে।",
    },
    link: sellerPaths.apply,
  }),
  approved: () => ({
    type: "seller_approved",
    body: {
      en: "Your seller account is ready. Add your first product in Seller Center.",
      bn: "আপনার বিক্রেতা অ্যাকাউন্ট তৈরি। Seller Center-এ প্রথম পণ্যটি যোগ করুন।",
    },
    link: sellerPaths.home,
    byLetter: true,
  }),
  // The note goes between two fixed sentences: "Blurred photo" gives "Your application was not
  // approved. Blurred photo. You can change it and apply again."
  rejected: (note) => ({
    type: "seller_rejected",
    body: joinSentences(
      { en: "Your application was not approved.", bn: "দুঃখিত, আপনার আবেদন কনফার্ম হয়নি।" },
      endSentence(note),
      { en: "You can change it and apply again.", bn: "তথ্য বদলে আবার আবেদন করতে পারেন।" },
    ),
    link: sellerPaths.apply,
    byLetter: true,
  }),
};

/** Notifies an applicant about the decision, and stores the time of the first approval. */
export function notifyApplicant({ path, id, before, data }: StoredChange, store: Store): void {
  const status = asText(data.sellerApplicationStatus);
  // The update below changes this same record. The status is then equal before and after, so a
  // second run ends here without another notice.
  if (before?.sellerApplicationStatus === status) return;
  const news = NEWS[status]?.(asText(data.sellerApplicationNote));
  if (!news) return;
  store.write((batch) => {
    notify(batch, { userId: id, ...news });
    if (status === "approved" && !data.sellerApprovedAt) {
      batch.update(path, { sellerApprovedAt: new Time(Date.now()) });
    }
  });
}

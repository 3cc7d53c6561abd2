/*
 * Takes an application to the affiliate programme, checks it and merges it into the affiliate's
 * record. The same call serves first applications, new attempts after a rejection and later
 * changes of details; only the first two set the status to "pending". Validation finishes before
 * the store is touched.
 */
import { type AffiliateApplication, APPLICATION } from "../../../src/affiliate/account";
import { webAddress } from "../../../src/lib/links";
import { latinDigits } from "../../../src/lib/numbers";
import { isBdMobile, isPhoneQuery } from "../../../src/lib/phone";
import { editOf } from "../../../src/lib/record-edit";
import { asRecord, asText } from "../../../src/lib/records";
import { reject } from "../../errors";
import { Time } from "../../platform/values";
import { acceptEdit } from "../accept-edit";
import type { OperationContext } from "../handlers";
import { affiliatePath, SIGN_IN_AS_AFFILIATE, storedAffiliate } from "./stored-affiliates";

/** A link that staff can open: people often leave out "https://". */
const pageLink = (typed: string): string | undefined =>
  (webAddress(typed) ?? (typed.includes(".") ? webAddress(`https://${typed}`) : null))?.href;

function readApplication(sent: unknown): AffiliateApplication {
  // Each value becomes trimmed text before APPLICATION reads it, so a name of spaces counts as
  // empty.
  const typed = Object.entries(asRecord(sent)).map(([name, value]) => [name, asText(value).trim()]);
  const application = APPLICATION(Object.fromEntries(typed));
  const { name, phone, payoutMethod, bkash } = application;
  // An empty link stays an empty string and is allowed. Only a link that was typed but can't be
  // read becomes undefined, which the check below refuses.
  const channelUrl = application.channelUrl && pageLink(application.channelUrl);
  if (name.length < 2) reject("invalid-argument", { en: "Write your name.", bn: "আপনার নাম লিখুন।" });
  if (!isPhoneQuery(phone))
    reject("invalid-argument", {
      en: "Write your phone number (01XXXXXXXXX).",
      bn: "আপনার ফোন নম্বর লিখুন (01XXXXXXXXX)।",
    });
  if (channelUrl === undefined) {
    reject("invalid-argument", {
      en: "Paste the link of your page, such as https://facebook.com/yourpage",
      bn: "আপনার পেজের লিংক দিন, যেমন https://facebook.com/yourpage",
    });
  }
  // The bKash number matters only when payouts go there, so other methods skip this check.
  if (payoutMethod === "bkash" && !isBdMobile(bkash)) {
    reject("invalid-argument", {
      en: "Write your bKash number (01XXXXXXXXX).",
      bn: "আপনার বিকাশ নম্বর লিখুন (01XXXXXXXXX)।",
    });
  }
  return { ...application, phone: latinDigits(phone), channelUrl };
}

/**
 * Applies to join the programme. A current affiliate or applicant updates their details instead.
 */
export function applyToJoin(
  { before, ...sent }: AffiliateApplication & { before?: AffiliateApplication },
  { caller, store, now }: OperationContext,
): { applied: true } {
  const uid = caller.uid ?? reject("unauthenticated", SIGN_IN_AS_AFFILIATE);
  const application = readApplication(sent);
  const known = storedAffiliate(store, uid);
  // Approved, paused and pending affiliates aren't new, so editing their details leaves their
  // status alone.
  const isNew = !known || known.status === "rejected";
  const stored = APPLICATION(known);
  // The edit is measured against what the sender's page had loaded, if it says so, and otherwise
  // against the stored details. This separates fields they changed from fields they merely sent
  // back.
  const read = before ? APPLICATION(before) : stored;
  // The order of the spreads matters. The existing record comes first, so its code and API setting
  // survive, then the accepted edits, and last the reset for new applicants, which must win over
  // an old "rejected" status and its reason.
  store.write((batch) =>
    batch.set(affiliatePath(uid), {
      ...(batch.get(affiliatePath(uid)) ?? { code: "", apiEnabled: false }),
      ...acceptEdit(stored, editOf(read, application)),
      ...(isNew && { status: "pending", rejectReason: "", createdAt: new Time(now) }),
    }),
  );
  return { applied: true };
}

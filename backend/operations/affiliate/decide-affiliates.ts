/*
 * Carries out staff decisions about affiliates: approving, rejecting, pausing and resuming them,
 * and switching their API access. The four status decisions share decide, which checks the change
 * against the DECISIONS table inside one write, and approval or resumption makes sure the
 * affiliate has a code.
 */
import { randomInt } from "node:crypto";
import type { AffiliateStatus } from "../../../src/affiliate/account";
import { asText } from "../../../src/lib/records";
import { reject } from "../../errors";
import { staffNameOf } from "../../staff-name";
import { countStaffWork } from "../../staff-work";
import type { Store } from "../../store";
import type { OperationContext } from "../handlers";
import { typedText } from "../typed-text";
import {
  affiliateOfCode,
  affiliatePath,
  type StoredAffiliate,
  storedAffiliate,
} from "./stored-affiliates";

type Decision = "approve" | "reject" | "pause" | "resume";

/** Which status staff may change to which. */
const DECISIONS: Record<Decision, { from: readonly AffiliateStatus[]; to: AffiliateStatus }> = {
  approve: { from: ["pending", "rejected"], to: "approved" },
  reject: { from: ["pending"], to: "rejected" },
  pause: { from: ["approved"], to: "paused" },
  resume: { from: ["paused"], to: "approved" },
};

/**
 * These finish the sentence after the affiliate's name when a decision comes too late, as in "is
 * paused already".
 */
const STATUS_WORDS: Record<AffiliateStatus, string> = {
  pending: "is waiting again",
  approved: "is active already",
  paused: "is paused already",
  rejected: "was not approved",
};

const affiliateAt = (store: Pick<Store, "get">, uid: unknown): StoredAffiliate =>
  storedAffiliate(store, asText(uid)) ?? reject("not-found", "There is no such affiliate.");

/** The part of a name that people use, without "Md." or initials. */
function callName(name: string): string {
  // Only the letters A to Z are kept, so "Md. Karim" becomes MD and KARIM, and the first word
  // longer than two letters wins. A name in Bangla script leaves nothing and gives an empty
  // string.
  const words = name.split(/\s+/).map((word) => word.toUpperCase().replace(/[^A-Z]/g, ""));
  return words.find(({ length }) => length > 2) ?? words[0] ?? "";
}

/** Creates a code that is easy to say: the name, with a number if it is taken. */
function newCode(store: Pick<Store, "find">, name: string): string {
  const letters = callName(name);
  // Short names are filled up: ALI becomes ALIZEM. An empty name leaves just ZEM, which is under
  // four letters, so the loop below always adds a number to it.
  const word = letters.length < 4 ? `${letters}ZEM` : letters.slice(0, 12);
  let code = word;
  // The number goes after the original word each time, so failed tries don't pile up digits. It
  // runs from 10 to 9999, as the upper bound of randomInt is excluded.
  while (code.length < 4 || affiliateOfCode(store, code)) code = `${word}${randomInt(10, 10_000)}`;
  return code;
}

/** `seen` is the affiliate's status on the page of the person who decides. */
type Affiliate = { uid: string; seen?: AffiliateStatus };

function decide(
  decision: Decision,
  { uid, seen }: Affiliate,
  rejectReason: string,
  { caller, store, now }: OperationContext,
): void {
  const { from, to } = DECISIONS[decision];
  store.write((batch) => {
    // The rest of the record keeps the stored rejectReason apart from the parameter of the same
    // name.
    const { status, name, code, decidedBy, ...affiliate } = affiliateAt(batch, uid);
    // The same request again: the first answer was lost.
    if (status === to && affiliate.rejectReason === rejectReason) return;
    // The table alone isn't enough. If the page showed "pending" and a colleague has since
    // rejected the affiliate, approving would still be allowed by the table, but the differing
    // status stops it.
    if (!from.includes(status) || (seen && status !== seen)) {
      const first = decidedBy && ` ${decidedBy} was first.`;
      reject("failed-precondition", `${name} ${STATUS_WORDS[status]}.${first}`);
    }
    // A reason is stored with every decision, and it is empty for all but a rejection, so
    // approving clears an old one. An existing code is kept, which keeps it unchanged through a
    // pause and resumption.
    batch.update(affiliatePath(affiliate.uid), {
      status: to,
      rejectReason,
      decidedBy: staffNameOf(caller),
      ...(to === "approved" && { code: code || newCode(store, name) }),
    });
    // Only approvals count as staff work, and a repeated request has returned before this point.
    if (decision === "approve") countStaffWork(batch, caller.uid, "affiliate", now);
  });
}

export const decideAffiliate =
  (decision: Exclude<Decision, "reject">) =>
  (affiliate: Affiliate, context: OperationContext): void =>
    decide(decision, affiliate, "", context);

export function rejectAffiliate(
  { reason, ...affiliate }: Affiliate & { reason: string },
  context: OperationContext,
): void {
  decide("reject", affiliate, typedText(reason, 3, 200, "Write why: they see it."), context);
}

/** Lets an affiliate create keys for the partner API, or disables their keys. */
export function setApiAccess(
  { uid, on }: Affiliate & { on: boolean },
  { store }: OperationContext,
): void {
  store.write((batch) => {
    const { status } = affiliateAt(batch, uid);
    // Switching off works in any status, while switching on needs an approved affiliate.
    if (on && status !== "approved") {
      reject("failed-precondition", "Only active affiliates can use the API.");
    }
    // Only the flag on the affiliate changes, and stored keys stay. createKey reads this flag
    // before it makes another key.
    batch.update(affiliatePath(uid), { apiEnabled: on === true });
  });
}

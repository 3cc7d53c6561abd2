/*
 * Reads affiliate records and the programme's settings from the store, and guards operations that
 * need an affiliate. Rows pass through the AFFILIATE table, and the uid is added from the row's
 * id. A record can be found by uid or by referral code. The two guards build on each other:
 * activeAffiliate first runs joinedAffiliate and then also refuses paused accounts.
 */
import { type AffiliateStatus, APPLICATION, hasJoined } from "../../../src/affiliate/account";
import { AFFILIATE_CONFIG, type AffiliateConfig } from "../../../src/affiliate/affiliate-config";
import { flag, type ReadBy, record, text, time, word } from "../../../src/lib/record-table";
import type { Visitor } from "../../access/visitor";
import { reject } from "../../errors";
import type { Store, StoredRow } from "../../store";

export const AFFILIATES = "affiliates";

export const CONFIG_PATH = "config/affiliate";

export const SIGN_IN_AS_AFFILIATE = {
  en: "Sign in to Zem Affiliate first.",
  bn: "আগে Zem Affiliate-এ সাইন ইন করুন।",
};

/** An affiliate or applicant, `affiliates/{uid}`. Their earnings are stored separately. */
const AFFILIATE = record({
  ...APPLICATION.fields,
  status: word<AffiliateStatus>(),
  rejectReason: text(),
  /** Name of the staff member who decided last. */
  decidedBy: text(),
  code: text(),
  apiEnabled: flag,
  createdAt: time,
});

export type StoredAffiliate = ReadBy<typeof AFFILIATE> & { uid: string };

export const affiliatePath = (uid: string): string => `${AFFILIATES}/${uid}`;

/**
 * The uid is set after the spread, so the row's id wins over any field of that name.
 */
export const toAffiliate = ({ id, data }: Pick<StoredRow, "id" | "data">): StoredAffiliate => ({
  ...AFFILIATE(data),
  uid: id,
});

export function storedAffiliate({ get }: Pick<Store, "get">, uid: string): StoredAffiliate | null {
  // An empty uid gives null without a read, because the path would lack its last part.
  const data = uid ? get(affiliatePath(uid)) : null;
  return data && toAffiliate({ id: uid, data });
}

/** The affiliate with this code. */
export function affiliateOfCode({ find }: Pick<Store, "find">, code: string) {
  // An empty code never reaches the query, where it could match applicants whose code is still
  // empty. With limit 1, a code shared by two records would yield just one of them.
  const where = [{ field: "code", op: "==" as const, value: code }];
  const [row] = code ? find({ collection: AFFILIATES, where, limit: 1 }) : [];
  return row ? toAffiliate(row) : null;
}

/**
 * The stored value goes through AFFILIATE_CONFIG at each call, so callers get the typed settings
 * and not the raw record.
 */
export const storedConfig = ({ get }: Pick<Store, "get">): AffiliateConfig =>
  AFFILIATE_CONFIG(get(CONFIG_PATH));

/**
 * The caller's affiliate record. Throws if they have no code. Paused affiliates may still
 * withdraw money.
 */
export function joinedAffiliate({ get }: Pick<Store, "get">, { uid }: Visitor): StoredAffiliate {
  // reject throws, so uid is a non-empty string from here on.
  if (!uid) reject("unauthenticated", SIGN_IN_AS_AFFILIATE);
  const affiliate = storedAffiliate({ get }, uid);
  // A missing record and one that hasn't joined get the same message, so an applicant isn't told
  // which of the two applies.
  if (!affiliate || !hasJoined(affiliate)) {
    reject("failed-precondition", {
      en: "Only approved affiliates can do this. Join Zem Affiliate first.",
      bn: "এটি শুধু Zem Affiliate সদস্যদের জন্য। আগে Zem Affiliate-এ যোগ দিন।",
    });
  }
  return affiliate;
}

/** The caller's affiliate record. Throws unless they are active. */
export function activeAffiliate(store: Pick<Store, "get">, caller: Visitor): StoredAffiliate {
  const affiliate = joinedAffiliate(store, caller);
  // Other states need no check here, because joinedAffiliate has already refused anyone who hasn't
  // joined.
  if (affiliate.status === "paused") {
    reject("failed-precondition", {
      en: "Your affiliate account is paused by Zemora.",
      bn: "Zemora আপনার Zem Affiliate অ্যাকাউন্ট আপাতত বন্ধ রেখেছে।",
    });
  }
  return affiliate;
}

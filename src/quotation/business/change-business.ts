import { collection, doc, runTransaction } from "firebase/firestore";
import { randomCharacters } from "../../lib/random";
import { attempt, messageOf, type Result } from "../../lib/result";
import { auth, db } from "../../platform/handles";
import { updateNow } from "../../platform/write-now";
import { unusedNumber } from "../unused-number";
import { B2B_ACCOUNT, B2B_ACCOUNT_FIELDS, type B2BAccount, type B2BAccountFields } from "./account";
import {
  type B2BEnquiryStatus,
  type BusinessEnquiry,
  enquirer,
  toBusinessEnquiry,
} from "./enquiry";
import { B2B_ORDER, B2B_ORDER_FIELDS, type B2BOrderFields } from "./order";
import { type B2BTerms, DEFAULT_B2B_TERMS } from "./terms";

const ACCOUNTS = "b2bAccounts";
const ORDERS = "b2bOrders";
const ENQUIRIES = "consultRequests";

const LONGEST_HISTORY = 20;

const save = <Data>(work: () => Promise<Data>): Promise<Result<Data>> =>
  attempt(work, {
    tag: "[b2b] it could not be saved:",
    fallback: (error) =>
      /permission/i.test(messageOf(error))
        ? "Only a master admin can change the B2B desk."
        : "Could not save — try again.",
  });

/** Who acts, as the desk's records name them. */
function b2bActorName(): string {
  const { email, uid } = auth.currentUser ?? {};
  return email?.split("@")[0] || uid || "admin";
}

/** Under which a record will be saved for the first time: saved twice, it is still one. */
export const newB2BAccountId = (): string => doc(collection(db, ACCOUNTS)).id;
export const newB2BOrderId = (): string => doc(collection(db, ORDERS)).id;

const newB2BRef = (): string => `B2B-${randomCharacters(4).toUpperCase()}`;

export const setEnquiryStatus = (id: string, status: B2BEnquiryStatus): Promise<Result> =>
  save(() => updateNow(doc(db, ENQUIRIES, id), { status, updatedAt: Date.now() }));

/** Answers the id of the account: the one that a colleague has just made of it, if there is one. */
export const createAccountFromEnquiry = ({ id }: BusinessEnquiry): Promise<Result<string>> =>
  save(() =>
    runTransaction(db, async (transaction) => {
      const reference = doc(db, ENQUIRIES, id);
      const enquiry = toBusinessEnquiry(id, (await transaction.get(reference)).data());
      const { accountId, status, name, phone, email, businessType, city } = enquiry;
      if (accountId && (await transaction.get(doc(db, ACCOUNTS, accountId))).exists()) {
        return accountId;
      }
      const account = doc(collection(db, ACCOUNTS));
      const now = Date.now();
      transaction.set(account, {
        company: enquirer(enquiry),
        contactName: name,
        phone,
        email,
        businessType,
        city,
        status: "negotiating",
        terms: DEFAULT_B2B_TERMS,
        termsHistory: [],
        enquiryId: id,
        createdAtMs: now,
        updatedAtMs: now,
        createdBy: b2bActorName(),
      });
      transaction.update(reference, {
        accountId: account.id,
        status: status === "new" ? "contacted" : status,
        updatedAt: now,
      });
      return account.id;
    }),
  );

type StoredAccount = Omit<B2BAccount, "id">;

const areSame = (one: B2BTerms, other: B2BTerms): boolean =>
  Object.entries(one).every(([name, value]) => other[name as keyof B2BTerms] === value);

/**
 * The price sheet, and its history with the change. What staff haven't touched since they opened the
 * account stays as a colleague may have agreed it meanwhile.
 */
function agreedTerms(terms: B2BTerms, opened: B2BTerms | null, stored: StoredAccount | null) {
  const before = opened ?? stored?.terms;
  if ([before, stored?.terms].some((known) => known && areSame(terms, known))) return {};
  const change = { atMs: Date.now(), by: b2bActorName(), terms };
  const earlier = stored?.termsHistory ?? [];
  return { terms, termsHistory: [change, ...earlier].slice(0, LONGEST_HISTORY) };
}

const TRIMMED = ["company", "contactName", "phone", "email", "city"] as const;

/** Saves an account; `opened` are its terms as staff found them, null for a new one. */
export const saveB2BAccount = (
  id: string,
  form: B2BAccountFields,
  opened: B2BTerms | null,
): Promise<Result> =>
  save(() =>
    runTransaction(db, async (transaction) => {
      const reference = doc(db, ACCOUNTS, id);
      const document = await transaction.get(reference);
      const stored = document.exists() ? B2B_ACCOUNT(document.data()) : null;
      const { terms, ...typed } = B2B_ACCOUNT_FIELDS(form);
      for (const name of TRIMMED) typed[name] = typed[name].trim();
      const updatedAtMs = Date.now();
      const fields = { ...typed, ...agreedTerms(terms, opened, stored), updatedAtMs };
      if (stored) transaction.update(reference, fields);
      else {
        const made = { enquiryId: "", createdAtMs: updatedAtMs, createdBy: b2bActorName() };
        transaction.set(reference, { ...fields, ...made });
      }
    }),
  );

type SavedOrder = {
  /** The number under which it is known. */
  ref: string;
  savedAtMs: number;
};

/** Saves a quote, or the order that it has become. */
export const saveB2BOrder = (id: string, form: B2BOrderFields): Promise<Result<SavedOrder>> =>
  save(() =>
    runTransaction(db, async (transaction) => {
      const reference = doc(db, ORDERS, id);
      const document = await transaction.get(reference);
      const savedAtMs = Date.now();
      const fields = { ...B2B_ORDER_FIELDS(form), updatedAtMs: savedAtMs };
      if (document.exists()) {
        transaction.update(reference, fields);
        return { ref: B2B_ORDER(document.data()).ref, savedAtMs };
      }
      const ref = await unusedNumber(ORDERS, "ref", newB2BRef);
      const made = { ref, createdAtMs: savedAtMs, createdBy: b2bActorName() };
      transaction.set(reference, { ...fields, ...made });
      return { ref, savedAtMs };
    }),
  );

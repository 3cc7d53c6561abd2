import { collection, doc } from "firebase/firestore";
import { randomCharacters } from "../../lib/random";
import type { Edit } from "../../lib/record-edit";
import { documentOf } from "../../lib/record-table";
import { attempt, type Result, wasForbidden } from "../../lib/result";
import { auth, db } from "../../platform/handles";
import { saveEdit } from "../../platform/save-edit";
import { runTransaction } from "../../platform/transaction";
import { setNow, updateNow } from "../../platform/write-now";
import { unusedNumber } from "../unused-number";
import { B2B_ACCOUNT, B2B_ACCOUNT_FIELDS, type B2BAccount, type B2BAccountFields } from "./account";
import {
  type B2BEnquiryStatus,
  type BusinessEnquiry,
  enquirerName,
  toBusinessEnquiry,
} from "./enquiry";
import { B2B_ORDER, type B2BOrder } from "./order";
import { draftOf, orderFieldsOf, type QuoteDraft } from "./quote-draft";
import { type B2BTerms, DEFAULT_B2B_TERMS } from "./terms";

const ACCOUNTS = "b2bAccounts";
const ORDERS = "b2bOrders";
const ENQUIRIES = "consultRequests";

const LONGEST_HISTORY = 20;

const save = <Data>(work: () => Promise<Data>): Promise<Result<Data>> =>
  attempt(work, {
    tag: "[b2b] it could not be saved:",
    fallback: (error) =>
      wasForbidden(error)
        ? "Only a master admin can change the B2B desk."
        : "Could not save — try again.",
  });

/** The name of the acting person in the records. */
function b2bActorName(): string {
  const { email, uid } = auth.currentUser ?? {};
  return email?.split("@")[0] || uid || "admin";
}

/** Creates an id before the record is saved, so that a retry doesn't create a second one. */
export const newB2BAccountId = (): string => doc(collection(db, ACCOUNTS)).id;
export const newB2BOrderId = (): string => doc(collection(db, ORDERS)).id;

const newB2BRef = (): string => `B2B-${randomCharacters(4).toUpperCase()}`;

export const setEnquiryStatus = (id: string, status: B2BEnquiryStatus): Promise<Result> =>
  save(() => updateNow(doc(db, ENQUIRIES, id), { status, updatedAt: Date.now() }));

/**
 * Returns the account's id. If a colleague already created an account from the enquiry, it
 * returns that one.
 */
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
        company: enquirerName(enquiry),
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

const readOrder = documentOf(B2B_ORDER);

const cleanFields = (account: B2BAccountFields): B2BAccountFields => {
  const fields = B2B_ACCOUNT_FIELDS(account);
  for (const name of ["company", "contactName", "phone", "email", "city"] as const) {
    fields[name] = fields[name].trim();
  }
  return fields;
};

/** Adds the current terms to the price sheet's history. */
const withTerms = (terms: B2BTerms, history: B2BAccount["termsHistory"]) =>
  [{ atMs: Date.now(), by: b2bActorName(), terms }, ...history].slice(0, LONGEST_HISTORY);

/**
 * Creates an account. Saving the same id again, after a lost answer, doesn't create a second one.
 */
export const createB2BAccount = (id: string, account: B2BAccountFields): Promise<Result> =>
  save(() => {
    const fields = cleanFields(account);
    const createdAtMs = Date.now();
    return setNow(doc(db, ACCOUNTS, id), {
      ...fields,
      termsHistory: withTerms(fields.terms, []),
      enquiryId: "",
      createdAtMs,
      updatedAtMs: createdAtMs,
      createdBy: b2bActorName(),
    });
  });

/** Saves changes to an account. New terms are recorded with the person who agreed them. */
export const changeB2BAccount = (id: string, edit: Edit<B2BAccountFields>): Promise<Result> =>
  save(() =>
    saveEdit(
      {
        record: doc(db, ACCOUNTS, id),
        read: (document) => B2B_ACCOUNT_FIELDS(document.data()),
        write({ terms, ...changes }, _account, document) {
          const { termsHistory } = B2B_ACCOUNT(document.data());
          return {
            ...changes,
            ...(terms && { terms, termsHistory: withTerms(terms, termsHistory) }),
            updatedAtMs: Date.now(),
          };
        },
      },
      edit,
    ),
  );

type NewQuote = {
  draft: QuoteDraft;
  /** The customer, and the prices agreed with them. */
  company: string;
  terms: B2BTerms;
};

/** Creates a quote and returns its number. Saving it again doesn't create a second one. */
export const createB2BQuote = ({ draft, company, terms }: NewQuote): Promise<Result<string>> =>
  save(() =>
    runTransaction(db, async (transaction) => {
      const document = await transaction.get(doc(db, ORDERS, draft.id));
      const stored = B2B_ORDER(document.data());
      const ref = stored.ref || (await unusedNumber(ORDERS, "ref", newB2BRef));
      const now = Date.now();
      transaction.set(document.ref, {
        ...orderFieldsOf(draft, company, terms),
        ref,
        createdAtMs: stored.createdAtMs || now,
        updatedAtMs: now,
        createdBy: b2bActorName(),
      });
      return ref;
    }),
  );

/** Saves changes to a quote or its order, and keeps its terms. Returns the number. */
export const changeB2BOrder = (
  { id, ref }: Pick<B2BOrder, "id" | "ref">,
  edit: Edit<QuoteDraft>,
): Promise<Result<string>> =>
  save(async () => {
    await saveEdit(
      {
        record: doc(db, ORDERS, id),
        read: (document) => draftOf(readOrder(document)),
        write(_changes, draft, document) {
          const { company, terms } = B2B_ORDER(document.data());
          return { ...orderFieldsOf(draft, company, terms), updatedAtMs: Date.now() };
        },
      },
      edit,
    );
    return ref;
  });

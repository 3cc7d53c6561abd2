import { doc, serverTimestamp } from "firebase/firestore";
import type { Edit } from "../lib/record-edit";
import { attempt, Refused, type Result } from "../lib/result";
import { db } from "../platform/handles";
import { documentRefOrNull, type LiveDocument, useLiveDocument } from "../platform/live";
import { saveEdit } from "../platform/save-edit";
import { EMPTY_JP_BANK_ACCOUNT, readJapanBank, type SellerBankJp } from "./japan-bank";

const ACCOUNTS = "v4SellerBankJp";

/** The payout account of a seller in Japan; null when it is missing or invalid. */
export const useSellerBankJp = (uid: string): LiveDocument<SellerBankJp> =>
  useLiveDocument(
    documentRefOrNull(ACCOUNTS, uid),
    (document) => readJapanBank(document.data()).value,
    {
      tag: "[seller bank] the account in Japan could not be read:",
    },
  );

/**
 * In a list, so that the account is replaced as a whole: two edits must not mix one bank with
 * another's branch.
 */
export type JapanBankChoice = { account: [SellerBankJp] };

/** Saves the account, unless it was changed since the seller loaded it. */
export const saveV4SellerBankJp = (uid: string, edit: Edit<JapanBankChoice>): Promise<Result> =>
  attempt(
    () =>
      saveEdit<JapanBankChoice>(
        {
          record: doc(db, ACCOUNTS, uid),
          read: (document) => ({
            account: [readJapanBank(document.data()).value ?? EMPTY_JP_BANK_ACCOUNT],
          }),
          write(_changes, { account: [typed] }) {
            const { value, errors } = readJapanBank(typed);
            if (!value) throw new Refused(errors[0] ?? "");
            return { ...value, updatedAt: serverTimestamp() };
          },
          mayBeNew: true,
        },
        edit,
      ),
    {
      tag: "[seller bank] the account in Japan could not be saved:",
      fallback: { en: "Couldn't save. Try again.", bn: "সেভ হয়নি। আবার চেষ্টা করুন।" },
    },
  );

import { doc, serverTimestamp } from "firebase/firestore";
import { attempt, Refused, type Result } from "../lib/result";
import { db } from "../platform/handles";
import { type LiveDocument, recordAt, useLiveDocument } from "../platform/live";
import { setNow } from "../platform/write-now";
import { readJapanBank, type SellerBankJp } from "./japan-bank";

const ACCOUNTS = "v4SellerBankJp";

/** Where a seller in Japan is paid; null while there is no account that can be used. */
export const useSellerBankJp = (uid: string): LiveDocument<SellerBankJp> =>
  useLiveDocument(recordAt(ACCOUNTS, uid), (document) => readJapanBank(document.data()).value, {
    tag: "[seller bank] the account in Japan could not be read:",
  });

/** Keeps the account in the place of any other. */
export const saveV4SellerBankJp = (uid: string, typed: SellerBankJp): Promise<Result> =>
  attempt(
    async () => {
      const { value, errors } = readJapanBank(typed);
      if (!value) throw new Refused(errors[0] ?? "");
      await setNow(doc(db, ACCOUNTS, uid), { ...value, updatedAt: serverTimestamp() });
    },
    {
      tag: "[seller bank] the account in Japan could not be saved:",
      fallback: "Couldn't save. Try again.",
    },
  );

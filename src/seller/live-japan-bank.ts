import { type LiveDocument, recordAt, useLiveDocument } from "../platform/live";
import { readJapanBank, type SellerBankJp } from "./japan-bank";

/** Where a seller in Japan is paid; null while there is no account that can be used. */
export const useSellerBankJp = (uid: string): LiveDocument<SellerBankJp> =>
  useLiveDocument(
    recordAt("v4SellerBankJp", uid),
    (document) => readJapanBank(document.data()).value,
    { tag: "[seller bank] the account in Japan could not be read:" },
  );

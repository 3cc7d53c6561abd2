/*
 * Loads a payment proof from Firestore and then the address of its picture. The two reads run one
 * after the other, because the path of the picture is a field of the proof.
 */
import { doc, getDoc } from "firebase/firestore";
import { attempt, type Result } from "../lib/result";
import { db } from "../platform/handles";
import { fileAddress } from "../platform/upload-file";
import { useRequest } from "../platform/use-request";
import { PAYMENT_PROOFS, type PaymentProof, toPaymentProof } from "./chat-order-draft";

const READING = { tag: "[payment proof] read failed:", fallback: "" };

const readProof = (id: string): Promise<Result<PaymentProof | null>> =>
  attempt(async () => {
    const found = await getDoc(doc(db, PAYMENT_PROOFS, id));
    // A document that doesn't exist is a successful answer of null, so it isn't reported as a
    // failed read.
    return found.exists() ? toPaymentProof(found) : null;
  }, READING);

const readPicture = (path: string) => attempt(() => fileAddress(path), READING);

/** A payment screenshot from a chat, and the URL of its picture; both null while loading. */
export function usePaymentProof(id: string | undefined): {
  proof: PaymentProof | null;
  imageUrl: string | null;
} {
  const { value: proof } = useRequest(id, readProof);
  // Without a proof the path is undefined, so the picture has to wait for the first request.
  const { value: imageUrl } = useRequest(proof?.imagePath, readPicture);
  return { proof, imageUrl };
}

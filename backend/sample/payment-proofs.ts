/*
 * Puts one payment screenshot into file storage and builds the proof record that goes with it from
 * the sample order whose payment report names the same proof id. The upload is awaited first, so a
 * missing image rejects the call before a record is returned.
 */
import { readFile } from "node:fs/promises";
import { dirname, join } from "node:path";
import { fileURLToPath } from "node:url";
import { asRecord } from "../../src/lib/records";
import { PAYMENT_PROOFS } from "../../src/order/chat-order-draft";
import type { Files } from "../platform/files";
import type { Plain } from "../platform/values";
import { orderDocuments, SAMPLE_PROOF } from "./orders";

/**
 * Resolved from this module's own location, so the image is found whatever the working directory
 * is.
 */
const FOLDER = join(dirname(fileURLToPath(import.meta.url)), "screenshots");

/** Stores the screenshot and returns the record of its text. */
export async function addPaymentProofs(files: Files): Promise<Record<string, Plain>> {
  const imagePath = `${PAYMENT_PROOFS}/sample-thread-messenger/${SAMPLE_PROOF}.jpg`;
  await files.put(imagePath, await readFile(join(FOLDER, "payment.jpg")), {
    contentType: "image/jpeg",
    cacheControl: "private, max-age=0",
  });
  const order = Object.values(orderDocuments).find(
    ({ paymentReport }) => asRecord(paymentReport).proofId === SAMPLE_PROOF,
  );
  // Taken from the order itself, so that the proof and the order can't disagree.
  const { method, trxId } = asRecord(order?.paymentReport);
  return {
    [`${PAYMENT_PROOFS}/${SAMPLE_PROOF}`]: {
      threadId: "sample-thread-messenger",
      method,
      trxId,
      imagePath,
      amountBdt: order?.totalBdt ?? null,
      sender4: "0001",
      timeText: "10:31 AM",
      status: "reported",
      reason: "",
      orderIds: [order?.id],
      createdAt: order?.createdAt,
    },
  };
}

import { asText } from "../../../src/lib/records";
import { eitherOf } from "../../../src/lib/words";
import { REPORT_METHODS } from "../../../src/order/payment-methods";
import { normalizeTrxId } from "../../../src/order/payments";
import { reject } from "../../errors";
import type { Service } from "../../http";
import { localCommand } from "../../local-command";
import { Time } from "../../platform/values";
import type { Store } from "../../store";
import { findIncomingPayment, INCOMING_PAYMENTS } from "./payments";

const CHANNELS = REPORT_METHODS.map(({ key }) => key);

/** Writes down money that has arrived; answers what became of the orders it was for. */
function receive(store: Store, sent: Record<string, unknown>): { confirmed: string[] } {
  const channel =
    CHANNELS.find((known) => known === sent.channel) ??
    reject("invalid-argument", `Use ${eitherOf(CHANNELS)}.`);
  const trxId = normalizeTrxId(sent.trxId);
  if (!/^[\w-]{6,60}$/.test(trxId))
    reject("invalid-argument", "A transaction ID has 6 letters or digits at least.");
  const amountBdt = Number(sent.amountBdt);
  if (!Number.isSafeInteger(amountBdt) || amountBdt <= 0)
    reject("invalid-argument", "The amount is a whole number of Taka.");
  if (findIncomingPayment(store, trxId)) reject("invalid-argument", `${trxId} has arrived before.`);

  const path = `${INCOMING_PAYMENTS}/${channel}-${trxId}`;
  store.write((batch) =>
    batch.set(path, {
      channel,
      trxId,
      amountBdt,
      sender: asText(sent.sender).trim().slice(0, 60),
      atMs: Date.now(),
      matched: false,
      orderIds: [],
      createdAt: new Time(Date.now()),
    }),
  );
  // By now the orders that were waiting for it have been looked up.
  const orderIds = (store.get(path)?.orderIds ?? []) as string[];
  return {
    confirmed: orderIds.filter((id) => store.get(`v4Orders/${id}`)?.status === "confirmed"),
  };
}

/** Stands in for the messages that the payment services send to the business's phone. */
export const createIncomingPaymentService = (store: Store): Service =>
  localCommand("/local/payments", (sent) => receive(store, sent));

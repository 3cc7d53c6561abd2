/*
 * Stores arriving money as a record and tells which orders it was matched to. A local command
 * stands in for the payment services: it validates what was sent, refuses a known transaction ID,
 * stores the money and answers with the orders that are confirmed as a result.
 */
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
import type { ReceivedMoney } from "./read-payment-sms";

const CHANNELS = REPORT_METHODS.map(({ key }) => key);

/** Stores money that arrived; returns the orders that it was matched to. */
export function receiveMoney(
  store: Store,
  { channel, trxId, amountBdt, sender }: ReceivedMoney,
): string[] {
  const path = `${INCOMING_PAYMENTS}/${channel}-${trxId}`;
  store.write((batch) =>
    batch.set(path, {
      channel,
      trxId,
      amountBdt,
      sender,
      atMs: Date.now(),
      matched: false,
      orderIds: [],
      createdAt: new Time(Date.now()),
    }),
  );
  // Read back after the write, because this function stores an empty list itself: IDs found here
  // were added by what reacts to the new record.
  return (store.get(path)?.orderIds ?? []) as string[];
}

function readCommand(sent: Record<string, unknown>): ReceivedMoney {
  const channel =
    CHANNELS.find((known) => known === sent.channel) ??
    reject("invalid-argument", `Use ${eitherOf(CHANNELS)}.`);
  const trxId = normalizeTrxId(sent.trxId);
  // Checked after normalizing. The pattern also keeps out slashes, which would split the record's
  // path, since the ID becomes part of it.
  if (!/^[\w-]{6,60}$/.test(trxId))
    reject("invalid-argument", "A transaction ID has 6 letters or digits at least.");
  const amountBdt = Number(sent.amountBdt);
  // Text such as "1080" passes as a number, while 0, 10.5 and a missing amount, which becomes NaN,
  // are rejected.
  if (!Number.isSafeInteger(amountBdt) || amountBdt <= 0)
    reject("invalid-argument", "The amount is a whole number of Taka.");
  return { channel, trxId, amountBdt, sender: asText(sent.sender).trim().slice(0, 60) };
}

/** Simulates arriving money, as the payment services would report it. */
export const createIncomingPaymentService = (store: Store): Service =>
  localCommand("/local/payments", (sent) => {
    const money = readCommand(sent);
    // The lookup gets no channel, so an ID that arrived through one account is refused for another
    // as well, although the path would differ.
    if (findIncomingPayment(store, money.trxId))
      reject("invalid-argument", `${money.trxId} has arrived before.`);
    const orderIds = receiveMoney(store, money);
    return {
      confirmed: orderIds.filter((id) => store.get(`v4Orders/${id}`)?.status === "confirmed"),
    };
  });

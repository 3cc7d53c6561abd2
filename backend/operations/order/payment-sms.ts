import { asText } from "../../../src/lib/records";
import { reject } from "../../errors";
import { parseFields, readText, type Service, sendError, sendJson } from "../../http";
import type { Store } from "../../store";
import { isPaymentSmsKey, PAYMENT_SMS_PATH } from "../staff/payment-sms-key";
import { receiveMoney } from "./incoming-payments";
import { findIncomingPayment } from "./payments";
import { readPaymentSms } from "./read-payment-sms";

/** Apps that forward messages send a form or JSON, and have two names for each field. */
function readMessage(body: string): { from: string; text: string } {
  const sent = body.trimStart().startsWith("{")
    ? parseFields(body)
    : Object.fromEntries(new URLSearchParams(body));
  return { from: asText(sent.from ?? sent.sender), text: asText(sent.text ?? sent.message) };
}

/**
 * The app on the business's phone posts each message here. Those that tell of no money are no
 * mistake, and one that comes again has been dealt with: the app needn't repeat either.
 */
export const createPaymentSmsService = (store: Store): Service => ({
  matches: (path) => path === PAYMENT_SMS_PATH,
  async handle({ request, response, url }) {
    try {
      if (request.method !== "POST" || !isPaymentSmsKey(store, url.searchParams.get("key") ?? ""))
        reject("permission-denied", "This address needs the newest key of the master settings.");
      const { from, text } = readMessage(await readText(request));
      const money = readPaymentSms(from, text);
      if (money && !findIncomingPayment(store, money.trxId)) receiveMoney(store, money);
      sendJson(response, { payment: money !== null });
    } catch (error) {
      sendError(response, error);
    }
  },
});

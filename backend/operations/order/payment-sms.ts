import { asText } from "../../../src/lib/records";
import { reject } from "../../errors";
import { parseFields, readText, type Service, sendError, sendJson } from "../../http";
import type { Store } from "../../store";
import { isPaymentSmsKey, PAYMENT_SMS_PATH } from "../staff/payment-sms-key";
import { receiveMoney } from "./incoming-payments";
import { findIncomingPayment } from "./payments";
import { readPaymentSms } from "./read-payment-sms";

/** Apps that forward SMS send a form or JSON, with different field names. */
function readMessage(body: string): { from: string; text: string } {
  const sent = body.trimStart().startsWith("{")
    ? parseFields(body)
    : Object.fromEntries(new URLSearchParams(body));
  return { from: asText(sent.from ?? sent.sender), text: asText(sent.text ?? sent.message) };
}

/**
 * Receives each SMS from the business's phone. Messages that aren't about money and repeated ones
 * also succeed, so that the app doesn't resend them.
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

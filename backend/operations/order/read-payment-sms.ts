import { roundHalfUp } from "../../../src/lib/money";
import {
  PHONE_METHODS,
  type PhoneMethod,
  type ReportMethod,
} from "../../../src/order/payment-methods";
import { normalizeTrxId } from "../../../src/order/payments";

export type ReceivedMoney = {
  channel: ReportMethod;
  trxId: string;
  amountBdt: number;
  /** The phone number that sent the money. */
  sender: string;
};

type Form = { from: RegExp; text: RegExp };

/**
 * The SMS formats of the payment services. The sender's free-text note is in the middle and could
 * contain a false sum or transaction, so both are only read from places outside it.
 */
const FORMS: Record<PhoneMethod, Form> = {
  bkash: {
    from: /^bkash$/i,
    text: /^(?:You have received(?: payment)?|Cash In) Tk (?<amount>[\d,.]+) from (?<sender>[\d*]+).* TrxID (?<trxId>\w+) at [\d/]+ [\d:]+$/s,
  },
  nagad: {
    from: /^nagad$/i,
    text: /^(?:Money|Cash In) Received\.\s+Amount: Tk (?<amount>[\d,.]+)\s+\w+: (?<sender>[\d*]+).*\sTxnID: (?<trxId>\w+)\s+Balance: Tk [\d,.]+\s+[\d/]+ [\d:]+$/s,
  },
};

/** Null for any other message, such as one about sent money or from a private number. */
export function readPaymentSms(from: string, text: string): ReceivedMoney | null {
  const channel = PHONE_METHODS.find(({ key }) => FORMS[key].from.test(from.trim()))?.key;
  const groups = channel && FORMS[channel].text.exec(text.trim())?.groups;
  const { amount = "", sender = "", ...found } = groups ?? {};
  const amountBdt = roundHalfUp(Number(amount.replaceAll(",", "")));
  // Normalized like customers' reports, so that the two match.
  const trxId = normalizeTrxId(found.trxId);
  const isMoney = Number.isSafeInteger(amountBdt) && amountBdt > 0;
  return channel && isMoney ? { channel, trxId, amountBdt, sender } : null;
}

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
  /** The phone number that it came from. */
  sender: string;
};

type Form = { from: RegExp; text: RegExp };

/**
 * How each service tells of money that has come. Whoever sends it may write a note, which stands in
 * the middle and could hold another sum or transaction: both are read where no note can be.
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

/** Null for every other message, such as one of money that was sent, or from a person's phone. */
export function readPaymentSms(from: string, text: string): ReceivedMoney | null {
  const channel = PHONE_METHODS.find(({ key }) => FORMS[key].from.test(from.trim()))?.key;
  const groups = channel && FORMS[channel].text.exec(text.trim())?.groups;
  const { amount = "", sender = "", ...found } = groups ?? {};
  const amountBdt = roundHalfUp(Number(amount.replaceAll(",", "")));
  // As customers' reports are stored, so that they find each other.
  const trxId = normalizeTrxId(found.trxId);
  const isMoney = Number.isSafeInteger(amountBdt) && amountBdt > 0;
  return channel && isMoney ? { channel, trxId, amountBdt, sender } : null;
}

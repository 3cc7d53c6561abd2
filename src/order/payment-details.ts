import { asRecord, asText, isRecord } from "../lib/records";
import { PHONE_METHODS, type PhoneMethod } from "./payment-methods";

/** The setting with each method's phone number; methods can share a number. */
const NUMBER_OF = {
  bkash: "bkashNumber",
  nagad: "bkashNumber",
} as const satisfies Record<PhoneMethod, string>;

type NumberField = (typeof NUMBER_OF)[keyof typeof NUMBER_OF];

export type PhoneNumbers = Record<NumberField, string>;

/** Where customers send their money; numbers can be empty. */
export type PaymentDetails = PhoneNumbers & {
  bank: { bankName: string; accountName: string; accountNumber: string; branch: string } | null;
};

/** Every phone number that customers send money to, with its payment methods. */
export const PHONE_ACCOUNTS = [...new Set<NumberField>(Object.values(NUMBER_OF))].map((field) => {
  const methods = PHONE_METHODS.filter(({ key }) => NUMBER_OF[key] === field);
  return { field, methods, names: methods.map(({ label }) => label.en) };
});

export const mapPhoneNumbers = (read: (field: NumberField) => string): PhoneNumbers =>
  Object.fromEntries(PHONE_ACCOUNTS.map(({ field }) => [field, read(field)])) as PhoneNumbers;

/** A placeholder until staff enter the real number. */
const isPlaceholder = (number: string): boolean => number.startsWith("017000000");

/** The number to show to customers; empty when there is none yet. */
export const payableNumber = (stored: string | undefined): string => {
  const number = stored?.trim() ?? "";
  return isPlaceholder(number) ? "" : number;
};

/** Reads `config/orderSettings`. */
export function toPaymentDetails(data: Record<string, unknown> | undefined): PaymentDetails {
  const { bankDetails, ...stored } = asRecord(data);
  const bank = asRecord(bankDetails);
  return {
    ...mapPhoneNumbers((field) => asText(stored[field])),
    bank: isRecord(bankDetails)
      ? {
          bankName: asText(bank.bankName),
          accountName: asText(bank.accountName),
          accountNumber: asText(bank.accountNumber),
          branch: asText(bank.branch),
        }
      : null,
  };
}

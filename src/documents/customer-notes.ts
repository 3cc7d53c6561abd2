/*
 * Turns orders, payments, contact messages, chats and questions into the flat fields of two worker
 * templates. The customer's confirmation goes out as `order_received`; the notes for staff share
 * `guest_internal_notify` and pass through `sendStaffNote`, where `noteType` tells them apart. The
 * field names are the contract with the worker, so renaming one here needs the same change there.
 */
import { formatTakaRounded } from "../lib/money";
import { sendWorkerTemplateEmail } from "./email-transport";

/**
 * E-mails triggered by customers and guests. The worker writes them and knows the team's address.
 * Each function returns whether the worker has accepted the e-mail.
 */

type OlderCustomer = { name: string; email: string; mobile: string };

type PlacedOrder = {
  orderNumber: string;
  customer: OlderCustomer;
  /**
   * Only the number of entries is used, so their shape doesn't matter here.
   */
  items: readonly unknown[];
  grandTotalBDT: number;
};

/** Sends the customer a confirmation. */
export const sendOrderReceivedEmail = (order: PlacedOrder): Promise<boolean> =>
  sendWorkerTemplateEmail("order_received", {
    customerEmail: order.customer.email,
    customerName: order.customer.name,
    orderNumber: order.orderNumber,
    itemCount: order.items.length,
    grandTotalBDT: order.grandTotalBDT,
  });

/**
 * `fields` is spread last, so a field called `noteType` would replace the argument.
 */
const sendStaffNote = (
  noteType: string,
  fields: Record<string, string | undefined>,
): Promise<boolean> => sendWorkerTemplateEmail("guest_internal_notify", { noteType, ...fields });

/**
 * The customer's address travels as `replyEmail` and the mobile number as `phone`, the same names
 * the contact and chat notes use.
 */
export const sendOrderAdminNewOrderEmail = ({
  orderNumber,
  customer: { name, email, mobile },
}: PlacedOrder): Promise<boolean> =>
  sendStaffNote("order_new", { orderNumber, name, replyEmail: email, phone: mobile });

type ReportedPayment = {
  orderNumber: string;
  customer: Pick<OlderCustomer, "name" | "mobile">;
  paymentMethod: "bkash" | "bank";
  amountDueNowBDT: number;
  bkashTrxId: string | null;
  /** True when a photo of the deposit slip was uploaded. */
  hasSlip: boolean;
};

/**
 * The proof depends on the method. For bKash it is the transaction ID, or a dash when that is null
 * or empty, and `hasSlip` plays no part. For a bank deposit it is the slip text: `hasSlip` false
 * gives a dash, even if a `bkashTrxId` is set.
 */
export function sendOrderPaymentSubmittedAdminEmail(payment: ReportedPayment): Promise<boolean> {
  const { orderNumber, customer, paymentMethod, bkashTrxId, hasSlip } = payment;
  const isBkash = paymentMethod === "bkash";
  const slip = hasSlip ? "Uploaded — view in Orders dashboard" : "—";
  return sendStaffNote("order_payment_submitted", {
    orderNumber,
    name: customer.name,
    phone: customer.mobile,
    paymentMethod: isBkash ? "bKash" : "Bank Deposit",
    amountLabel: formatTakaRounded(payment.amountDueNowBDT),
    proofLabel: isBkash ? bkashTrxId || "—" : slip,
  });
}

export type ContactMessage = {
  name: string;
  email: string;
  phone?: string;
  subject: string;
  message: string;
};

export const sendContactForm = ({
  name,
  email,
  phone,
  subject,
  message,
}: ContactMessage): Promise<boolean> =>
  sendStaffNote("contact_form", { name, replyEmail: email, phone, subjectLine: subject, message });

type ChatWriter = {
  orderNumber: string | null;
  customer: { name: string; phone: string; email: string };
};

/**
 * A chat may have no order yet. The fields accept undefined but not null, so a null or empty
 * `orderNumber` becomes undefined.
 */
export const sendChatAdminNotificationEmail = (
  { orderNumber, customer: { name, phone, email } }: ChatWriter,
  message: string,
): Promise<boolean> =>
  sendStaffNote("chat_message", {
    name,
    phone,
    replyEmail: email,
    orderNumber: orderNumber || undefined,
    message,
  });

type ItemQuestion = { itemId: string; askerName: string; questionText: string };

export const sendQuestionAdminNotificationEmail = ({
  askerName,
  questionText,
}: ItemQuestion): Promise<boolean> =>
  sendStaffNote("product_question", { name: askerName || "Anonymous", message: questionText });

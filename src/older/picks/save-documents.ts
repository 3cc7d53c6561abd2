/*
 * Makes the PDF of an order's invoice or receipt and hands it to the user. Each function loads the
 * PDF modules, builds the document's data, draws it and then saves it under a name taken from that
 * data's own number. Everything runs inside attempt with the same failure texts.
 */
import { invoiceFileName } from "../../documents/invoice-data";
import { attempt, type Result } from "../../lib/result";
import type { PaymentDetails } from "../../order/payment-details";
import { buildPicksInvoiceData, buildPicksReceiptData } from "./picks-documents";
import type { PicksOrder } from "./picks-order";

const FAILURE = {
  tag: "[picks orders] a document could not be made:",
  fallback: "Could not make the PDF. Please try again.",
};

/** Loads the PDF code with the first document. */
export const saveInvoice = (order: PicksOrder, payment: PaymentDetails | null): Promise<Result> =>
  attempt(async () => {
    // Both modules load side by side, and a later call gets them from the module cache.
    const [{ generateInvoicePdf }, { savePdf }] = await Promise.all([
      import("../../documents/invoice-pdf"),
      import("../../documents/deliver-pdf"),
    ]);
    const invoice = buildPicksInvoiceData(order, payment);
    // Awaited, so that a failure while saving also reaches attempt.
    await savePdf(await generateInvoicePdf(invoice), invoiceFileName(invoice.invoiceNumber));
  }, FAILURE);

export const saveReceipt = (order: PicksOrder): Promise<Result> =>
  attempt(async () => {
    const [{ generateReceiptPdf, receiptFileName }, { savePdf }] = await Promise.all([
      import("../../documents/receipt-pdf"),
      import("../../documents/deliver-pdf"),
    ]);
    const receipt = buildPicksReceiptData(order);
    await savePdf(await generateReceiptPdf(receipt), receiptFileName(receipt.receiptNumber));
  }, FAILURE);

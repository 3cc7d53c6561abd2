/*
 * Puts the form for writing a quotation above the list of recent ones and connects the two.
 * Choosing a row in the list loads it into the builder, and results from either part appear in the
 * one notice at the top. Staff who may only look get a warning in place of the form, while the
 * list stays.
 */
import { useState } from "react";
import { useQuotations } from "../../../older/quotation/live-quotations";
import type { Quotation } from "../../../older/quotation/quotation";
import { AdminFrame } from "../../../staff/kit/AdminFrame";
import { AdminPageHeader } from "../../../staff/kit/AdminPageHeader";
import { type DeskMessage, DeskNotice } from "../../../staff/kit/DeskNotice";
import { useSectionAccess } from "../../../staff/section-access";
import { Notice } from "../../../widgets/Notice";
import { QuotationBuilder } from "./QuotationBuilder";
import { RecentQuotations } from "./RecentQuotations";
import { useQuotationBuilder } from "./use-quotation-builder";

/**
 * Both the first length of the list and the step by which it grows.
 */
const AT_ONCE = 20;

/** Quotations with the older prices. Staff write and send them, and record payments. */
export function QuotationAdmin() {
  const { canManage } = useSectionAccess("quotations");
  const [message, report] = useState<DeskMessage | null>(null);
  const [most, setMost] = useState(AT_ONCE);
  const quotations = useQuotations(most);
  // Called for viewers too, as hooks must run on every render; they just don't get the form.
  // `report` is a state setter and keeps its identity, which the memoized rows rely on.
  const builder = useQuotationBuilder(report);

  function edit(quotation: Quotation) {
    // Fills the form above the list, which may be out of sight, hence the message and the
    // scrolling.
    builder.load(quotation);
    const state = quotation.status === "sent" ? "SENT" : "draft";
    const text = `Loaded ${quotation.quoteNumber} (${state}) for editing — scroll up to make changes.`;
    report({ ok: true, text });
    window.scrollTo({ top: 0, behavior: "smooth" });
  }

  // A list as long as the limit may have more behind it, so the way to load more is offered. With
  // exactly 20 quotations it appears once; the limit then becomes 40, 20 rows fall short of it,
  // and the offer goes away.
  return (
    <AdminFrame title="Quotations">
      <AdminPageHeader
        title="🧾 Quotations"
        subtitle="Build a custom price quotation for a customer who ordered via Messenger/WhatsApp, then generate a branded PDF and email it to them."
      />
      <DeskNotice message={message} onClose={() => report(null)} />
      {canManage ? (
        <QuotationBuilder builder={builder} report={report} />
      ) : (
        <Notice tone="warning">
          Your account may look at quotations and their bills, but not write them.
        </Notice>
      )}
      <RecentQuotations
        quotations={quotations}
        canManage={canManage}
        onEdit={edit}
        report={report}
        onMore={quotations.rows.length === most ? () => setMost(most + AT_ONCE) : null}
      />
    </AdminFrame>
  );
}

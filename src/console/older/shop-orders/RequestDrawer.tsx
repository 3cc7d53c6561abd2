/*
 * Shows one shop request in a drawer: facts first, then the steps for its status, then the notes.
 * The status decides what is drawn: pending_quote brings the quote builder, and NEXT_STEP may add
 * a form. Actions go to the caller through onStep, and their outcome comes back as notice.
 */
import { doc } from "firebase/firestore";
import type { ReactNode } from "react";
import { ownValue } from "../../../lib/records";
import { saveRequestNotes } from "../../../older/change-shop-request";
import { shopRequestStyle, shopRequests } from "../../../older/shop-request";
import { orderShortRef } from "../../../order/order-ref";
import { AdminDrawer } from "../../../staff/kit/AdminDrawer";
import { toMessage } from "../../../staff/kit/DeskNotice";
import { Pill } from "../../../staff/kit/Pill";
import { StaffNotes } from "../StaffNotes";
import { HighValue } from "./HighValue";
import { QuickStatus } from "./QuickStatus";
import { QuoteBuilder } from "./QuoteBuilder";
import { CustomerFacts, ProductFacts } from "./RequestFacts";
import { NEXT_STEP, type ShopOrderStepProps } from "./StepForms";

type RequestDrawerProps = ShopOrderStepProps & {
  zemoraNumber: string;
  /** Taka per Yen; null until it has loaded. */
  rate: number | null;
  /** Result of the last action. */
  notice: ReactNode;
  onClose: () => void;
};

export function RequestDrawer({
  request,
  zemoraNumber,
  rate,
  notice,
  onStep,
  onClose,
}: RequestDrawerProps) {
  const { id, status } = request;
  // Empty when NEXT_STEP has no entry of its own for the status; the drawer then leaves that part
  // out.
  const NextStep = ownValue(NEXT_STEP, status);
  // The keys decide when state is reset. Keying the block by id remounts it for another request,
  // so typed figures don't carry over; keying NextStep by status gives a fresh form after each
  // change of status. QuoteBuilder waits for the rate because it fills its form only once, on
  // mounting: while rate is null, the lookup text stands in its place.
  return (
    <AdminDrawer open onClose={onClose} title={`Order ${orderShortRef(id)}`}>
      <div key={id} className="grid grid-cols-1 gap-4">
        <p className="flex flex-wrap gap-1.5">
          <HighValue request={request} />
          <Pill {...shopRequestStyle(status)} />
        </p>
        {notice}
        <ProductFacts request={request} />
        <CustomerFacts request={request} zemoraNumber={zemoraNumber} />
        {status === "pending_quote" &&
          (rate === null ? (
            <p role="status">Looking up today’s exchange rate…</p>
          ) : (
            <QuoteBuilder
              request={request}
              rate={rate}
              zemoraNumber={zemoraNumber}
              onStep={onStep}
            />
          ))}
        {NextStep && <NextStep key={status} request={request} onStep={onStep} />}
        <QuickStatus request={request} onStep={onStep} />
        <StaffNotes
          of={doc(shopRequests, id)}
          earlier={request.adminNotes}
          label="Admin Notes"
          placeholder="Internal notes..."
          save={(edit) => saveRequestNotes(request, edit)}
          onSave={(saving) => onStep(saving.then((saved) => toMessage(saved, "✅ Notes saved")))}
        />
      </div>
    </AdminDrawer>
  );
}

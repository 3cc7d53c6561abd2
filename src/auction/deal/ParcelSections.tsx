import { useState } from "react";
import { useBusy } from "../../lib/hooks";
import { safeHttpUrl } from "../../lib/links";
import type { Sentence } from "../../lib/sentence";
import { confirmV4OrderReceived } from "../../order/change-order";
import type { Order } from "../../order/order";
import { isOnWayToOffice } from "../../order/receipt";
import { BusyButton } from "../../widgets/BusyButton";
import { buttonClass } from "../../widgets/button-class";
import { ExternalLink } from "../../widgets/ExternalLink";
import { Problem } from "../../widgets/FormError";
import { DealSection } from "./DealSection";
import { statusLabel } from "./status-label";

/** Who brings the parcel, and how to follow it. */
export function ShipmentSection({ order }: { order: Order }) {
  const { status, tracking } = order;
  const isTracked = tracking?.carrierName || tracking?.trackingNumber;
  return (
    <DealSection title="Step 3 — Your item is on the way">
      <p>Status: {statusLabel(status)}</p>
      {isOnWayToOffice(order) && (
        <p>It goes to our office in Japan first, which checks it and sends it to you.</p>
      )}
      {isTracked ? (
        <p className="wrap-anywhere">
          Tracking: <b>{tracking.carrierName || "Carrier not set"}</b>
          {tracking.trackingNumber && ` — ${tracking.trackingNumber}`}
          {safeHttpUrl(tracking.trackingUrl) && (
            <>
              {" — "}
              <ExternalLink href={tracking.trackingUrl} className="underline hover:no-underline">
                Track parcel
              </ExternalLink>
            </>
          )}
        </p>
      ) : (
        <p>The seller has not added tracking details yet.</p>
      )}
    </DealSection>
  );
}

/** The winner says that the parcel has come. */
export function ReceiptSection({ order }: { order: Order }) {
  const [isAsking, setIsAsking] = useState(false);
  const [problem, setProblem] = useState<Sentence>("");
  const { busy, run } = useBusy();

  const confirm = () =>
    run(async () => {
      setProblem("");
      const result = await confirmV4OrderReceived(order);
      if (!result.ok) setProblem(result.reason || "Could not confirm.");
    });

  return (
    <DealSection title="Step 4 — Did you receive it?">
      <p className="text-sm">
        When the parcel arrives, check the item and tap below. This tells the seller the deal is
        complete and releases their payment, so only confirm once you actually have it. If something
        is wrong, contact Zemora instead.
      </p>
      <div className="flex flex-wrap gap-2">
        {isAsking ? (
          <>
            <BusyButton
              color="auction"
              busy={busy}
              busyText="Confirming…"
              onClick={confirm}
              className="asks-again"
            >
              Yes, I have it — complete the deal
            </BusyButton>
            <button
              type="button"
              disabled={busy}
              onClick={() => setIsAsking(false)}
              className={buttonClass("plain")}
            >
              Not yet
            </button>
          </>
        ) : (
          <button
            type="button"
            onClick={() => setIsAsking(true)}
            className={buttonClass("auction")}
          >
            I received the item
          </button>
        )}
      </div>
      <Problem text={problem} />
    </DealSection>
  );
}

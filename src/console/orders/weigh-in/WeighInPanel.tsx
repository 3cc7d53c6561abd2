import { formatTakaRounded as taka } from "../../../lib/money";
import type { Order, WeighIn } from "../../../order/order";
import { isExtraOpen } from "../../../order/order-money";
import { ParcelPhotos } from "../../../order/progress/ParcelPhotos";
import { mayBeWeighed } from "../../../order/weigh-in";
import { useSectionAccess } from "../../../staff/section-access";
import { Notice } from "../../../widgets/Notice";
import { ExtraForm } from "./ExtraForm";
import { OrderPhotoButton } from "./OrderPhotoButton";
import { WeighInForm } from "./WeighInForm";

type WeighInPanelProps = { order: Order; onDone: (text: string) => void };

/** Weight and photos of a parcel from Japan, and what its weight costs or gives back. */
export function WeighInPanel({ order, onDone }: WeighInPanelProps) {
  const { canManage } = useSectionAccess("marketplace");
  const { id, kind, weighIn, trackingPhotos, japanArrivedAt } = order;
  const isToWeigh = mayBeWeighed(order);
  if (!isToWeigh && !weighIn && trackingPhotos.length === 0) return null;
  return (
    <>
      {isToWeigh && canManage && <WeighInForm orderId={id} onDone={onDone} />}
      {weighIn && (
        <Notice tone={isExtraOpen(order) ? "warning" : "info"}>
          <div className="grid grid-cols-1 gap-3">
            <WeighInFacts order={order} weighIn={weighIn} />
            {isExtraOpen(order) && canManage && (
              <ExtraForm order={order} weighIn={weighIn} onDone={onDone} />
            )}
          </div>
        </Notice>
      )}
      <ParcelPhotos order={order} />
      {kind === "proxy" && japanArrivedAt > 0 && canManage && (
        <OrderPhotoButton orderId={id} onDone={onDone} />
      )}
    </>
  );
}

const EXTRA_ENDS: Partial<Record<WeighIn["extraStatus"], string>> = {
  paid: " · extra paid ✓",
  waived: " · not charged",
};

function WeighInFacts({ order, weighIn }: { order: Order; weighIn: WeighIn }) {
  const { chargedKg, byName, quotedDeliveryBdt, realDeliveryBdt, extraStatus } = weighIn;
  return (
    <p className="wrap-anywhere tabular-nums">
      <b className="text-console-heading">Weighed {chargedKg} kg</b>
      {byName && ` by ${byName}`}
      <br />
      Delivery quoted {taka(quotedDeliveryBdt)} · real {taka(realDeliveryBdt)} ·{" "}
      <b>{outcomeText(order, weighIn)}</b>
      {EXTRA_ENDS[extraStatus]}
    </p>
  );
}

function outcomeText({ refunds }: Order, weighIn: WeighIn): string {
  const { outcome, amountBdt, creditStatus, at } = weighIn;
  if (outcome === "same") return "no change";
  if (outcome === "extra") return `${taka(amountBdt)} more`;
  const isSent = refunds.some((refund) => refund.at > at && refund.amountBdt >= amountBdt);
  const way =
    creditStatus === "credited"
      ? " (Zem Wallet, done)"
      : isSent
        ? " (refunded, done)"
        : " — send by bKash, then Refund → manual";
  return `${taka(amountBdt)} back${way}`;
}

/*
 * Puts together what staff see of a parcel's weigh-in, depending on how far the order has come.
 * Before weighing it offers the form; afterwards it shows the facts, and below them the extra
 * charge or the correction while the order still allows these. Rules about the order decide what
 * fits, and `canManage` decides who may act, so staff without that right read the facts and photos
 * only. Each action reports through the same `onDone`, and the new state comes back in through
 * `order`.
 */
import { useState } from "react";
import { useBusy } from "../../../lib/hooks";
import { formatTakaRounded as taka } from "../../../lib/money";
import type { Sentence } from "../../../lib/sentence";
import type { Order, WeighIn } from "../../../order/order";
import { isExtraOpen } from "../../../order/order-money";
import { ParcelPhotos } from "../../../order/progress/ParcelPhotos";
import { mayBeWeighed, mayCorrectWeight } from "../../../order/weigh-in";
import { Button } from "../../../staff/kit/Button";
import { useSectionAccess } from "../../../staff/section-access";
import { Problem } from "../../../widgets/FormError";
import { Notice } from "../../../widgets/Notice";
import { ExtraForm } from "./ExtraForm";
import { TakePhoto } from "./TakePhoto";
import { WeighInForm } from "./WeighInForm";
import { addPackingPhoto, NO_PHOTO, toPhotoUrl } from "./weigh-in-actions";

type WeighInPanelProps = { order: Order; onDone: (text: string) => void };

/** Weight and photos of a parcel from Japan, with the resulting charge or refund. */
export function WeighInPanel({ order, onDone }: WeighInPanelProps) {
  const { canManage } = useSectionAccess("marketplace");
  const { id, kind, weighIn, trackingPhotos, japanArrivedAt } = order;
  const isToWeigh = mayBeWeighed(order);
  // One photo or an earlier weigh-in is enough to show the panel. A shipped order with neither
  // shows nothing.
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
            {mayCorrectWeight(order) && canManage && (
              <CorrectWeight orderId={id} correctsKg={weighIn.weightKg} onDone={onDone} />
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

/**
 * All props but `onDone` are passed on to `WeighInForm` as they are, so their names must match the
 * ones there.
 */
type CorrectWeightProps = { orderId: string; correctsKg: number; onDone: (text: string) => void };

/** Corrects a wrong weight before it has led to a charge or refund. */
function CorrectWeight({ onDone, ...slip }: CorrectWeightProps) {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <Button
        aria-expanded={isOpen}
        className="justify-self-start"
        onClick={() => setIsOpen(!isOpen)}
      >
        {isOpen ? "Keep this weight" : "Correct the weight"}
      </Button>
      {isOpen && (
        <WeighInForm
          {...slip}
          onDone={(text) => {
            // Closes the form first, then tells the parent. This also happens when a colleague was
            // faster, since `WeighInForm` calls `onDone` in that case too.
            setIsOpen(false);
            onDone(text);
          }}
        />
      )}
    </>
  );
}

/**
 * Other statuses have no entry, and React shows nothing for the undefined they give.
 */
const EXTRA_ENDS: Partial<Record<WeighIn["extraStatus"], string>> = {
  paid: " · extra paid ✓",
  waived: " · not charged",
};

function WeighInFacts({ order, weighIn }: { order: Order; weighIn: WeighIn }) {
  // Shows the charged weight, while the correction is given `weightKg`. They can differ: by the
  // note in the form, a box of 40 × 30 × 20 cm counts as 4 kg even if the scale shows less.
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

/**
 * Words the outcome for staff. After “same” and “extra” have returned, only money back to the
 * customer is left, and the rest tells whether it still has to be sent.
 */
function outcomeText({ refunds }: Order, weighIn: WeighIn): string {
  const { outcome, amountBdt, creditStatus, at } = weighIn;
  if (outcome === "same") return "no change";
  if (outcome === "extra") return `${taka(amountBdt)} more`;
  // Only a refund made after the weigh-in and covering the whole amount counts. For ৳500 back, a
  // later refund of ৳500 does, but one of ৳300 or one from before the weighing doesn't.
  const isSent = refunds.some((refund) => refund.at > at && refund.amountBdt >= amountBdt);
  // The wallet credit is checked first, so a credited customer is never listed as still to be paid
  // by bKash.
  const way =
    creditStatus === "credited"
      ? " (Zem Wallet, done)"
      : isSent
        ? " (refunded, done)"
        : " — send by bKash, then Refund → manual";
  return `${taka(amountBdt)} back${way}`;
}

type OrderPhotoButtonProps = { orderId: string; onDone: (text: string) => void };

/** Adds a photo of the packed parcel for the customer. */
function OrderPhotoButton({ orderId, onDone }: OrderPhotoButtonProps) {
  const { busy, run } = useBusy();
  const [problem, setProblem] = useState<Sentence>("");

  const add = (file: File) =>
    run(async () => {
      // Clears the message of the last try, so an old refusal doesn't stand beside a new upload.
      setProblem("");
      const photo = await toPhotoUrl(file);
      // Nothing is uploaded if the file can't be read as an image.
      if (!photo) return setProblem(NO_PHOTO);
      const answer = await addPackingPhoto(orderId, photo);
      if (!answer.ok) return setProblem(answer.reason);
      onDone("Photo added. The customer sees it in the tracking.");
    });

  return (
    <div className="grid justify-items-start gap-2">
      <TakePhoto busy={busy} onTake={add}>
        Add photo
      </TakePhoto>
      <Problem text={problem} />
    </div>
  );
}

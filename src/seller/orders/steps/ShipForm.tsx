/*
 * Collects the courier, tracking number and optional link, and marks the order as shipped with
 * them. The fields start from the order's saved tracking and live in a draft, which typing and the
 * "Same parcel" buttons both change. Values for sending are derived from the draft on each render,
 * so the fields keep exactly what was typed. Submitting checks the link first and only then hands
 * everything to `moves`.
 */
import { Truck } from "lucide-react";
import { type FormEvent, useState } from "react";
import { useLang } from "../../../base/lang";
import { useDraftTexts } from "../../../base/use-draft-state";
import { safeHttpUrl } from "../../../lib/links";
import { needsTrackingNumber } from "../../../order/couriers";
import type { Order } from "../../../order/order";
import { JAPAN_CARRIERS } from "../../../proxy/japan-carriers";
import { BusyButton } from "../../../widgets/BusyButton";
import { buttonClass } from "../../../widgets/button-class";
import { Select } from "../../../widgets/Select";
import { TextField } from "../../../widgets/TextField";
import { codSummary } from "../parcel";
import type { StepProps } from "./step-props";

/**
 * The order matters: the first name is preselected for an order without a saved courier.
 */
const COURIERS = [
  "Steadfast",
  "Pathao Courier",
  "RedX",
  "Sundarban Courier",
  "SA Paribahan",
  "eCourier",
  "Paperfly",
  "Hand delivery (Dhaka)",
  "Other",
] as const;

/** Carriers for parcels to our office in Japan. */
const COURIERS_IN_JAPAN = [...JAPAN_CARRIERS.map(({ label }) => label), "Other"];

/**
 * The sale decides the list, and through its first entry also the preselected courier in
 * `trackingOf`.
 */
const couriersOf = ({ japanSale }: Order): readonly string[] =>
  japanSale ? COURIERS_IN_JAPAN : COURIERS;

/** Stored when staff ship a parcel without naming a courier. */
const UNKNOWN_COURIER = "Other";

/**
 * Saved tracking comes first, then the given courier, then the first of the list. `||` makes an
 * empty saved carrier name fall back too. When another order's tracking is copied, the caller
 * passes UNKNOWN_COURIER, so a shipment without a name gives "Other" and not "Steadfast", which
 * nobody chose.
 */
const trackingOf = (order: Order, courier = couriersOf(order)[0] ?? "") => ({
  carrierName: order.tracking?.carrierName || courier,
  trackingNumber: order.tracking?.trackingNumber ?? "",
  trackingUrl: order.tracking?.trackingUrl ?? "",
});

type ShipFormProps = Pick<StepProps, "order" | "moves"> & {
  /** Orders of the same buyer that were already shipped. */
  sent: readonly Order[];
  /** True when the whole checklist is ticked. */
  isChecked: boolean;
};

/**
 * The form for the courier and the tracking number. Its input is stored, because sellers look the
 * number up in another app.
 */
export function ShipForm({ order, moves, sent, isChecked }: ShipFormProps) {
  const { t, named } = useLang();
  // The order id in the key keeps the drafts of different orders apart. `type` is called with one
  // field while typing, or with all three when tracking is copied from another order.
  const { typed, type } = useDraftTexts(`parcel ${order.id}`, trackingOf(order));
  const [isLinkWrong, setIsLinkWrong] = useState(false);
  const { carrierName, trackingUrl } = typed;
  const isByHand = !needsTrackingNumber(carrierName);
  // Spaces around the number are dropped: " 123 " is sent as "123". A blank field becomes
  // "HAND-DELIVERY" if the chosen courier needs no number; otherwise it stays empty, which keeps
  // the submit button disabled.
  const trackingNumber = typed.trackingNumber.trim() || (isByHand ? "HAND-DELIVERY" : "");
  const isReady = isChecked && trackingNumber !== "";
  const link = trackingUrl.trim();

  function ship(event: FormEvent) {
    // Stops the browser's own form submission, which would reload the page.
    event.preventDefault();
    // The link is optional, so a blank one passes; any other text has to get through
    // `safeHttpUrl`.
    const isWrong = link !== "" && !safeHttpUrl(link);
    // Set on each submit, also to false, so a corrected link loses its error. Typing alone doesn't
    // clear it.
    setIsLinkWrong(isWrong);
    if (isWrong) return;
    // A blank link adds no `trackingUrl` key at all, because spreading an empty string adds
    // nothing.
    const tracking = { carrierName, trackingNumber, ...(link && { trackingUrl: link }) };
    moves.advance({ newStatus: "shipped", tracking });
  }

  // The courier options include the current name, so a saved courier that isn't in the list can
  // still be shown and kept. The Set removes the duplicate when it is in the list: with "RedX"
  // chosen, "RedX" appears once and in its usual place.
  return (
    <form onSubmit={ship} className="grid grid-cols-1 gap-4">
      {sent.map((other) => (
        <SameParcel
          key={other.id}
          other={other}
          onUse={() => type(trackingOf(other, UNKNOWN_COURIER))}
        />
      ))}
      <div className="grid grid-cols-1 gap-4 sm:grid-cols-2">
        <Select
          label={t("Courier", "কুরিয়ার")}
          value={carrierName}
          onChange={(carrierName) => type({ carrierName })}
          options={[...new Set([...couriersOf(order), carrierName])].map(
            (name) => [name, named(name)] as const,
          )}
        />
        <TextField
          label={
            t("Consignment / tracking no.", "ট্র্যাকিং নম্বর") +
            (isByHand ? t(" (optional)", " (না দিলেও চলে)") : "")
          }
          placeholder={t("From the courier receipt", "কুরিয়ারের রসিদ থেকে")}
          autoComplete="off"
          value={typed.trackingNumber}
          onChange={(trackingNumber) => type({ trackingNumber })}
        />
      </div>
      <TextField
        label={t("Tracking link", "ট্র্যাকিং লিংক")}
        hint={t(
          "(optional — paste it if the courier gave you one)",
          "(না দিলেও চলে — কুরিয়ার লিংক দিলে এখানে পেস্ট করুন)",
        )}
        error={
          isLinkWrong && {
            en: "The link must begin with https:// or http://.",
            bn: "লিংকের শুরুতে https:// বা http:// থাকতে হবে।",
          }
        }
        inputMode="url"
        autoComplete="off"
        placeholder="https://"
        value={trackingUrl}
        onChange={(trackingUrl) => type({ trackingUrl })}
      />
      <BusyButton
        type="submit"
        busy={moves.busy}
        busyText={t("Updating…", "আপডেট হচ্ছে…")}
        disabled={!isReady}
        className="max-sm:w-full sm:justify-self-start"
      >
        <Truck size={20} aria-hidden="true" />
        {t("Mark shipped & notify buyer", "পাঠিয়েছি, ক্রেতাকে জানান")}
      </BusyButton>
      {!isReady && (
        <p className="text-muted text-sm">
          {t(
            "Tick the checklist and enter the tracking number to continue.",
            "এগোতে তালিকায় টিক দিন আর ট্র্যাকিং নম্বর লিখুন।",
          )}
        </p>
      )}
    </form>
  );
}

/** Copies the tracking number of another order in the same parcel. */
function SameParcel({ other, onUse }: { other: Order; onUse: () => void }) {
  const { t } = useLang();
  // The empty object lets an order without tracking through: the text then says "a courier" and
  // the number stays blank.
  const { carrierName, trackingNumber } = other.tracking ?? {};
  const isCash = codSummary(other) !== null;
  // The button only fills in the form through `onUse`. The seller can still edit the values and
  // has to submit them.
  return (
    <div className="wrap-anywhere grid grid-cols-1 gap-2 rounded-card border border-line bg-white px-3 py-2.5 text-sm">
      <p>
        {t(
          `The same buyer’s “${other.itemTitle}” has left with ${carrierName || "a courier"} `,
          `একই ক্রেতার “${other.itemTitle}” চলে গেছে: ${carrierName || "কুরিয়ার"} `,
        )}
        <b className="font-mono">{trackingNumber}</b>
        {t(
          `. Is this item in that parcel${isCash ? ", and its cash in the COD amount" : ""}?`,
          `। এই পণ্যটিও কি সেই পার্সেলে${isCash ? ", আর এর টাকা কি ক্যাশ অন ডেলিভারিতে ধরা" : ""} আছে?`,
        )}
      </p>
      <button
        type="button"
        onClick={onUse}
        className={`justify-self-start ${buttonClass("plain", "small")}`}
      >
        {t("Same parcel — use its number", "একই পার্সেল — ওই নম্বর বসান")}
      </button>
    </div>
  );
}

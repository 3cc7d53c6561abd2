/*
 * Runs the buying part of an item's page: it checks the seller's page, lets the buyer choose
 * options and quantity, and passes the result to the buy buttons. The check, the item and the
 * choices are combined into option groups, and the stock line, the note and the reason for
 * blocking a purchase are derived from those groups. An offer marked instant leads to the buy
 * buttons; otherwise a notice asks the buyer to message for the final price. The choices live in
 * the history state, while the check is made anew for each item id.
 */
import { useEffect, useRef, useState } from "react";
import { useHistoryState } from "../../base/history-state";
import { useLang } from "../../base/lang";
import { formatTakaRounded } from "../../lib/money";
import { asNumber } from "../../lib/records";
import { buttonClass } from "../../widgets/button-class";
import { ExternalLink } from "../../widgets/ExternalLink";
import { Notice } from "../../widgets/Notice";
import { QuantityStepper } from "../../widgets/QuantityStepper";
import { StickyButtons } from "../../widgets/StickyButtons";
import { BeforeYouPay } from "../BeforeYouPay";
import type { DailyItem } from "../daily-item";
import { JapanBuyButtons } from "../JapanBuyButtons";
import { JAPAN_CART_MAX_QTY } from "../japan-cart";
import { checkJapanItem } from "../japan-items";
import type { JapanItemCheck } from "../operations";
import type { PickBuyInfo } from "../pick-buy";
import { PickAvailabilityLine } from "./PickAvailabilityLine";
import { PickOptionPicker } from "./PickOptionPicker";
import { PriceDropAlertButton } from "./PriceDropAlertButton";
import { blockedReason, choiceNote, readOptions, readPicked, stockLine } from "./pick-choice";

/** Used when the seller's page couldn't be read. */
const FAILED_PICK_CHECK: JapanItemCheck = {
  state: "unknown",
  checkedAtMs: 0,
  priceChanged: false,
  conditions: [],
};

/**
 * Checks the seller's page in Japan once, when an item's page opens; null until the answer
 * arrives.
 */
function usePickAvailabilityCheck(itemId: string): JapanItemCheck | null {
  // Null stands for "still checking", which is why a failed check gets an answer of its own
  // instead of staying null.
  const [check, setCheck] = useState<JapanItemCheck | null>(null);
  useEffect(() => {
    let isCurrent = true;
    // Drops the answer for the previous item, which would otherwise be shown for the new one until
    // its own answer arrives.
    setCheck(null);
    checkJapanItem({ pickId: itemId }).then((answer) => {
      // An answer that comes after the item has changed or the page has closed is ignored, so a
      // slow earlier request can't overwrite a newer one.
      if (isCurrent) setCheck(answer.ok ? answer.data : FAILED_PICK_CHECK);
    });
    // React runs this before the effect starts again for another itemId, and on unmount.
    return () => {
      isCurrent = false;
    };
  }, [itemId]);
  return check;
}

/**
 * Turns whatever the history state holds into a whole number from 1 to JAPAN_CART_MAX_QTY. It
 * rounds first and limits afterwards: 2.6 becomes 3 if the maximum allows it, and 0 or -4 becomes
 * 1.
 */
const readQuantity = (kept: unknown): number =>
  Math.min(JAPAN_CART_MAX_QTY, Math.max(1, Math.round(asNumber(kept))));

type PickBuyingProps = { item: DailyItem; info: PickBuyInfo; askLink: string | null };

/** The current availability, the options and the buy buttons. */
export function PickBuying({ item, info: { offer, used, buy }, askLink }: PickBuyingProps) {
  const check = usePickAvailabilityCheck(item.id);
  const [picked, setPicked] = useHistoryState("options", readPicked);
  const [quantity, setQuantity] = useHistoryState("quantity", readQuantity);

  // The place to scroll to when a purchase is blocked. It is null for an item without option
  // groups, hence the optional call.
  const options = useRef<HTMLDivElement>(null);
  const { t, say } = useLang();
  // The item's stored conditions bridge the wait. Once there is an answer, its list replaces them
  // whole; the two aren't merged.
  const conditions = check ? check.conditions : item.conditions;
  // The sizes are undefined until the check has answered, so the groups can change when it does.
  // The lines below and the blocked reason build on this value.
  const groups = readOptions(item, picked, check?.sizes);
  const stock = stockLine(groups);
  const note = choiceNote(groups);
  // Empty without an offer. "each" is added just for new items from a quantity of 2, because the
  // price is for one piece.
  const price =
    offer &&
    `${formatTakaRounded(offer.priceBdt)}${!used && quantity > 1 ? t(" each", " প্রতিটি") : ""}`;
  // Choosing an option copies the earlier choices and replaces the one with that name. A used item
  // goes to the buy buttons with quantity 1, whatever number the history state holds, and gets no
  // stepper. The reminder joins price and note with a dot and drops the one that is missing, so no
  // separator is left over.
  return (
    <>
      <PickAvailabilityLine check={check} priceJPY={item.priceJPY} conditions={conditions} />
      {groups.length > 0 && (
        <div ref={options}>
          <PickOptionPicker
            groups={groups}
            onChoose={(name, value) => setPicked({ ...picked, [name]: value })}
          />
        </div>
      )}
      {stock && <p className="text-muted text-sm">{say(stock)}</p>}
      {!used && offer?.instant && (
        <div className="flex items-center gap-3 text-sm">
          {t("Quantity", "পরিমাণ")}
          <QuantityStepper
            value={quantity}
            max={JAPAN_CART_MAX_QTY}
            labels={{
              less: t("Decrease quantity", "পরিমাণ কমান"),
              more: t("Increase quantity", "পরিমাণ বাড়ান"),
            }}
            onChange={setQuantity}
          />
        </div>
      )}
      {offer?.instant ? (
        <StickyButtons reminder={[price, note].filter(Boolean).join(" · ")}>
          <div className="max-w-[460px]">
            <JapanBuyButtons
              item={{ ...buy, quantity: used ? 1 : quantity, ...(note && { note }) }}
              blocked={blockedReason(groups, conditions)}
              onBlocked={() => options.current?.scrollIntoView?.({ block: "center" })}
            />
          </div>
        </StickyButtons>
      ) : (
        <Notice tone="warning" className="max-w-[460px]">
          <p className="font-semibold">
            {t(
              "Zemora is finishing the delivery price for this item.",
              "এই পণ্যের ডেলিভারি খরচ Zemora হিসাব করছে।",
            )}
          </p>
          <p className="mt-1">
            {t(
              "Message us and we'll confirm the final price within a few hours.",
              "মেসেজ দিন, কয়েক ঘণ্টার মধ্যে চূড়ান্ত দাম জানাব।",
            )}
          </p>
          <ExternalLink
            href={askLink}
            className={`${buttonClass("action")} mt-3 w-full bg-success! hover:opacity-90`}
          >
            {t("Ask the final price", "চূড়ান্ত দাম জানুন")}
          </ExternalLink>
        </Notice>
      )}
      {offer?.instant && <PriceDropAlertButton itemId={item.id} />}
      <BeforeYouPay />
    </>
  );
}

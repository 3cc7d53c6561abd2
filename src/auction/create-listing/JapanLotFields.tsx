/*
 * Renders the yen-priced part of the listing form together with an estimate of the delivery to
 * Bangladesh. The parent owns the values: an edit is merged into a full copy, goes up through
 * `onChange` and comes back with the next render. The exchange rate sits among those same values
 * and is fetched here while it is still 0. The taka hints and the delivery estimate are worked out
 * anew from the values on each render, so they follow the typing without state of their own.
 */
import { useEffect, useEffectEvent, useState } from "react";
import { useLang } from "../../base/lang";
import { formatTaka, formatYen } from "../../lib/money";
import type { Bilingual } from "../../lib/sentence";
import { parseTypedYen } from "../../lib/typed-numbers";
import { PRICING_CATEGORY_LABELS } from "../../pricing/categories";
import { loadFxRate, useMasterPricing } from "../../pricing/stored-pricing";
import { AmountField } from "../../widgets/AmountField";
import { Problem } from "../../widgets/FormError";
import { NumberField } from "../../widgets/NumberField";
import { RadioGroup } from "../../widgets/RadioGroup";
import { Select } from "../../widgets/Select";
import { JAPAN_DELIVERY_OFFERS, jpyToBdt, NO_RATE } from "../japan-lot";
import { japanOfficeLine } from "../japan-office";
import { JP_PREFECTURES } from "../prefectures";
import { ErrorList } from "./ErrorList";
import { estimateJapanDelivery, type JapanLotFieldValues } from "./japan-fields";

/**
 * A controlled group: it keeps no copy of the values, so an `onChange` that doesn't store its
 * argument would leave the fields unchanged.
 */
type JapanLotFieldsProps = {
  values: JapanLotFieldValues;
  /**
   * Receives the complete set of values, not just the changed field.
   */
  onChange: (values: JapanLotFieldValues) => void;
  /**
   * Messages about the group as a whole, listed below the last field rather than beside a single
   * input.
   */
  errors: readonly Bilingual[];
};

/** The fields for sellers in Japan, who set prices in yen and are paid in yen. */
export function JapanLotFields({ values, onChange, errors }: JapanLotFieldsProps) {
  const { t, say, named, place } = useLang();
  // Merges into the `values` of the current render. Two calls in the same handler would both start
  // from that copy and the second would undo the first, so fields that change together belong in
  // one call.
  const change = (changes: Partial<JapanLotFieldValues>) => onChange({ ...values, ...changes });
  // The fetched rate takes the same way up as a typed edit, so the hints, the introduction and the
  // estimate all read one stored rate.
  const isWithoutRate = useTodaysRate(values.rate, (rate) => change({ rate }));
  const { rate, deliveryOffer } = values;
  // A rate of 0.83 gives " (¥1 = ৳0.83)". While the rate is 0 the text is empty, so the sentence
  // around it still reads well and shows no zero rate. The leading space belongs here for the same
  // reason.
  const shownRate = rate > 0 ? ` (¥1 = ৳${rate.toFixed(2)})` : "";

  // Limited to the three sums that are stored as typed text. They are parsed only where a number
  // is needed, so half-typed input is kept as it is.
  const bind = (name: "startingBidJpy" | "buyNowJpy" | "sellerCoversJpy") => ({
    currency: "yen" as const,
    value: values[name],
    // The computed key lets one handler serve all three sums, and the union type of `name` keeps
    // it from writing to another field.
    onChange: (text: string) => change({ [name]: text }),
  });
  // Gives the seller a preview of what bidders see. There is a text only when the rate is above 0
  // and the input parses to an amount other than zero.
  const inTaka = (typed: string) => {
    const jpy = parseTypedYen(typed);
    // May run with a rate of 0, so the next line tests the rate before the amount is shown.
    const taka = jpy && formatTaka(jpyToBdt(jpy, rate));
    return rate > 0 && taka && t(`Bidders see ${taka}`, `বিডাররা দেখবেন ${taka}`);
  };

  return (
    <div className="grid grid-cols-1 gap-5 rounded-card bg-alt p-4">
      <p className="text-sm">
        {t(
          `For sellers in Japan: set your prices in yen. Bidders in Bangladesh see and bid in Taka at today's Zemora rate${shownRate}. You are paid in yen.`,
          `জাপানের বিক্রেতাদের জন্য: দাম ইয়েনে লিখুন। বাংলাদেশের বিডাররা Zemora-র আজকের রেটে${shownRate} টাকায় দেখবেন ও বিড করবেন। আপনি টাকা পাবেন ইয়েনে।`,
        )}
      </p>
      <div className="grid grid-cols-1 gap-5 sm:grid-cols-2 sm:gap-4">
        <AmountField
          label={t("Starting price (¥)", "শুরুর দাম (¥)")}
          optional={false}
          placeholder={t("e.g. 3000", "যেমন 3000")}
          hint={inTaka(values.startingBidJpy)}
          {...bind("startingBidJpy")}
        />
        <AmountField
          label={t("Buy-it-now price (¥)", "এখনই কেনার দাম (¥)")}
          optional
          placeholder={t("leave empty for none", "না চাইলে খালি রাখুন")}
          hint={inTaka(values.buyNowJpy)}
          {...bind("buyNowJpy")}
        />
        <Select
          label={t("Item is in (prefecture)", "পণ্য জাপানের কোথায় আছে (প্রিফেকচার)")}
          optional={false}
          value={values.prefecture}
          options={[
            ["", t("Choose a prefecture", "প্রিফেকচার বেছে নিন")],
            ...JP_PREFECTURES.map((name) => [name, place(name)] as const),
          ]}
          onChange={(prefecture) => change({ prefecture })}
        />
        <NumberField
          label={t("Packed weight (kg)", "প্যাকেটসহ ওজন (কেজি)")}
          optional={false}
          decimals
          placeholder={t("e.g. 0.8", "যেমন 0.8")}
          value={values.weightKg}
          onChange={(weightKg) => change({ weightKg })}
        />
      </div>
      <Select
        label={t(
          "Kind of item (sets the delivery to Bangladesh)",
          "পণ্যের ধরন (এতে বাংলাদেশে ডেলিভারি চার্জ ঠিক হয়)",
        )}
        value={values.itemKind}
        options={Object.entries(PRICING_CATEGORY_LABELS).map(
          ([kind, name]) => [kind, named(name)] as const,
        )}
        onChange={(itemKind) => change({ itemKind })}
      />
      <RadioGroup
        label={t("Delivery to Bangladesh", "বাংলাদেশে ডেলিভারি")}
        options={JAPAN_DELIVERY_OFFERS.map(([offer, name]) => [offer, say(name)] as const)}
        value={deliveryOffer}
        onChange={(next) => change({ deliveryOffer: next })}
      />
      {deliveryOffer === "part" && (
        <AmountField
          label={t("I pay up to (¥)", "আমি সর্বোচ্চ দেব (¥)")}
          placeholder={t("e.g. 1000", "যেমন 1000")}
          {...bind("sellerCoversJpy")}
        />
      )}
      <DeliveryEstimate values={values} />
      {isWithoutRate && <Problem text={NO_RATE} />}
      <ErrorList errors={errors} />
    </div>
  );
}

/** Loads today's exchange rate if it is missing; returns whether that failed. */
function useTodaysRate(rate: number, onRate: (rate: number) => void): boolean {
  // Stays false while the request is running, so the problem appears only after an answer without
  // a usable rate.
  const [failed, setFailed] = useState(false);
  // The effect depends on this boolean and not on the rate, so it runs again only when the rate
  // changes between missing and present.
  const isMissing = rate === 0;
  // Calls the newest `onRate` when the answer arrives. A callback captured at the start of the
  // request would merge the rate into old values and wipe out what was typed in the meantime.
  const take = useEffectEvent(onRate);
  useEffect(() => {
    if (!isMissing) return;
    // Belongs to this one run of the effect. The cleanup sets it to false on unmounting or once a
    // rate is present, and a late answer is then ignored.
    let isShown = true;
    loadFxRate().then(({ effectiveRate }) => {
      if (!isShown) return;
      // A loaded rate of 0 means failure: it is reported here and not passed on, so the stored
      // rate stays at 0.
      setFailed(effectiveRate === 0);
      if (effectiveRate > 0) take(effectiveRate);
    });
    return () => {
      isShown = false;
    };
  }, [isMissing]);
  return failed;
}

/**
 * Tells three cases apart: a dash while there is no estimate, a text about the Zemora team when
 * the total is null, and otherwise the rounded amounts.
 */
function DeliveryEstimate({ values }: { values: JapanLotFieldValues }) {
  const { t } = useLang();
  const { pricing } = useMasterPricing();
  const estimate = estimateJapanDelivery(pricing, values);
  // For any offer other than "winner" the seller may bear a part, so the line about the shares is
  // shown.
  const isShared = values.deliveryOffer !== "winner";
  // Null sums become 0 only so that they can be formatted. The two texts are used solely in the
  // branch where a total exists, so that 0 is not shown in place of an unknown cost.
  const [winner, seller] = [estimate?.winnerBdt, estimate?.sellerBdt].map((bdt) =>
    formatTaka(bdt ?? 0),
  );
  return (
    <div className="grid gap-2 rounded-card border border-line bg-white p-4 text-sm">
      <p>
        {t("Delivery to Bangladesh: ", "বাংলাদেশে ডেলিভারি: ")}
        <b>
          {!estimate
            ? "—"
            : estimate.totalBdt === null
              ? t("confirmed by the Zemora team", "Zemora জানাবে")
              : `≈ ${formatTaka(estimate.totalBdt)}`}
        </b>
      </p>
      {isShared && estimate && (
        <p>
          {estimate.totalBdt === null
            ? t(
                "Your share is taken from your yen payment once Zemora sets the delivery.",
                "Zemora ডেলিভারি চার্জ ঠিক করলে আপনার অংশ ইয়েনের পেমেন্ট থেকে কাটা হবে।",
              )
            : t(
                `Winner pays ${winner} · you pay ${seller} (≈ ${formatYen(estimate.sellerJpy)}, taken from your yen payment)`,
                `বিজয়ী দেবেন ${winner} · আপনি দেবেন ${seller} (≈ ${formatYen(estimate.sellerJpy)}, ইয়েনের পেমেন্ট থেকে কাটা হবে)`,
              )}
        </p>
      )}
      <p>
        {t(
          "After the sale you send the item to the Zemora Japan office at your cost, with tracking. You are paid in yen once Zemora Japan has checked it.",
          "বিক্রির পর নিজের খরচে ট্র্যাকিংসহ পণ্যটি Zemora-র জাপান অফিসে পাঠাবেন। সেখানে দেখে নেওয়ার পর ইয়েনে টাকা পাবেন।",
        )}
      </p>
      <p>
        {t("Zemora Japan office: ", "Zemora-র জাপান অফিস: ")}
        <span lang="ja">{japanOfficeLine()}</span>
      </p>
    </div>
  );
}

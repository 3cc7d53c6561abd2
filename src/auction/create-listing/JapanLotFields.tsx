import { useEffect, useEffectEvent, useState } from "react";
import { formatTaka, formatYen } from "../../lib/money";
import { parseTypedYen } from "../../lib/typed-numbers";
import { PRICING_CATEGORY_LABELS } from "../../pricing/categories";
import { loadFxRate, useMasterPricing } from "../../pricing/stored-pricing";
import { AmountField } from "../../widgets/AmountField";
import { Problem } from "../../widgets/FormError";
import { NumberField } from "../../widgets/NumberField";
import { RadioGroup } from "../../widgets/RadioGroup";
import { Select } from "../../widgets/Select";
import { JAPAN_DELIVERY_OFFERS, jpyToBdt } from "../japan-lot";
import { japanOfficeLine } from "../japan-office";
import { JP_PREFECTURES } from "../prefectures";
import { ErrorList } from "./ErrorList";
import { estimateJapanDelivery, type JapanLotFieldValues } from "./japan-fields";

type JapanLotFieldsProps = {
  values: JapanLotFieldValues;
  onChange: (values: JapanLotFieldValues) => void;
  errors: readonly string[];
};

/** The fields for sellers in Japan, who set prices in yen and are paid in yen. */
export function JapanLotFields({ values, onChange, errors }: JapanLotFieldsProps) {
  const change = (changes: Partial<JapanLotFieldValues>) => onChange({ ...values, ...changes });
  const isWithoutRate = useTodaysRate(values.rate, (rate) => change({ rate }));
  const { rate, deliveryOffer } = values;

  const bind = (name: "startingBidJpy" | "buyNowJpy" | "sellerCoversJpy") => ({
    currency: "yen" as const,
    value: values[name],
    onChange: (text: string) => change({ [name]: text }),
  });
  const inTaka = (typed: string) => {
    const jpy = parseTypedYen(typed);
    return rate > 0 && jpy && `Bidders see ${formatTaka(jpyToBdt(jpy, rate))}`;
  };

  return (
    <div className="grid grid-cols-1 gap-5 rounded-card bg-alt p-4">
      <p className="text-sm">
        For sellers in Japan: set your prices in yen. Bidders in Bangladesh see and bid in Taka at
        today's Zemora rate{rate > 0 && ` (¥1 = ৳${rate.toFixed(2)})`}. You are paid in yen.
      </p>
      <div className="grid grid-cols-1 gap-5 sm:grid-cols-2 sm:gap-4">
        <AmountField
          label="Starting price (¥)"
          optional={false}
          placeholder="e.g. 3000"
          hint={inTaka(values.startingBidJpy)}
          {...bind("startingBidJpy")}
        />
        <AmountField
          label="Buy-it-now price (¥)"
          optional
          placeholder="leave empty for none"
          hint={inTaka(values.buyNowJpy)}
          {...bind("buyNowJpy")}
        />
        <Select
          label="Item is in (prefecture)"
          optional={false}
          value={values.prefecture}
          options={[["", "Choose a prefecture"], ...JP_PREFECTURES]}
          onChange={(prefecture) => change({ prefecture })}
        />
        <NumberField
          label="Packed weight (kg)"
          optional={false}
          decimals
          placeholder="e.g. 0.8"
          value={values.weightKg}
          onChange={(weightKg) => change({ weightKg })}
        />
      </div>
      <Select
        label="Kind of item (sets the delivery to Bangladesh)"
        value={values.itemKind}
        options={Object.entries(PRICING_CATEGORY_LABELS)}
        onChange={(itemKind) => change({ itemKind })}
      />
      <RadioGroup
        label="Delivery to Bangladesh"
        options={JAPAN_DELIVERY_OFFERS}
        value={deliveryOffer}
        onChange={(next) => change({ deliveryOffer: next })}
      />
      {deliveryOffer === "part" && (
        <AmountField label="I pay up to (¥)" placeholder="e.g. 1000" {...bind("sellerCoversJpy")} />
      )}
      <DeliveryEstimate values={values} />
      {isWithoutRate && <Problem text="Today's rate could not be loaded — reload the page." />}
      <ErrorList errors={errors} />
    </div>
  );
}

/** Loads today's exchange rate if it is missing; returns whether that failed. */
function useTodaysRate(rate: number, onRate: (rate: number) => void): boolean {
  const [failed, setFailed] = useState(false);
  const isMissing = rate === 0;
  const take = useEffectEvent(onRate);
  useEffect(() => {
    if (!isMissing) return;
    let isShown = true;
    loadFxRate().then(({ effectiveRate }) => {
      if (!isShown) return;
      setFailed(effectiveRate === 0);
      if (effectiveRate > 0) take(effectiveRate);
    });
    return () => {
      isShown = false;
    };
  }, [isMissing]);
  return failed;
}

function DeliveryEstimate({ values }: { values: JapanLotFieldValues }) {
  const { pricing } = useMasterPricing();
  const estimate = estimateJapanDelivery(pricing, values);
  const isShared = values.deliveryOffer !== "winner";
  return (
    <div className="grid gap-2 rounded-card border border-line bg-white p-4 text-sm">
      <p>
        Delivery to Bangladesh:{" "}
        <b>
          {!estimate
            ? "—"
            : estimate.totalBdt === null
              ? "confirmed by the Zemora team"
              : `≈ ${formatTaka(estimate.totalBdt)}`}
        </b>
      </p>
      {isShared && estimate && (
        <p>
          {estimate.totalBdt === null
            ? "Your share is taken from your yen payment once Zemora sets the delivery."
            : `Winner pays ${formatTaka(estimate.winnerBdt ?? 0)} · you pay ${formatTaka(estimate.sellerBdt ?? 0)} (≈ ${formatYen(estimate.sellerJpy)}, taken from your yen payment)`}
        </p>
      )}
      <p>
        After the sale you send the item to the Zemora Japan office at your cost, with tracking. You
        are paid in yen once Zemora Japan has checked it.
      </p>
      <p>
        Zemora Japan office: <span lang="ja">{japanOfficeLine()}</span>
      </p>
    </div>
  );
}

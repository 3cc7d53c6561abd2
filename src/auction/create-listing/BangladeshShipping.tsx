import { Plus, X } from "lucide-react";
import { BD_DISTRICTS } from "../../lib/districts";
import { formatTaka } from "../../lib/money";
import { buttonClass } from "../../widgets/button-class";
import { Checkbox } from "../../widgets/Checkbox";
import { NumberField } from "../../widgets/NumberField";
import { RadioGroup } from "../../widgets/RadioGroup";
import { Select } from "../../widgets/Select";
import { BD_COURIERS, type LotShipping, MAX_COURIER_FEE_BDT, MAX_COURIERS } from "../lot-shipping";
import { ErrorList } from "./ErrorList";

const PAYERS = [
  ["buyer", "The winner pays"],
  ["seller", "I pay (free shipping)"],
] as const;

type BangladeshShippingProps = {
  shipping: LotShipping;
  onChange: (shipping: LotShipping) => void;
  errors: readonly string[];
};

/** The shipping options for a lot in Bangladesh. */
export function BangladeshShipping({ shipping, onChange, errors }: BangladeshShippingProps) {
  const change = (changes: Partial<LotShipping>) => onChange({ ...shipping, ...changes });
  const { payer, fromDistrict, weightKg, pickup } = shipping;
  return (
    <div className="grid grid-cols-1 gap-5 rounded-card bg-alt p-4">
      <RadioGroup
        label="Who pays for delivery?"
        optional={false}
        options={PAYERS}
        value={payer}
        onChange={(next) => change({ payer: next })}
      />
      <div className="grid grid-cols-1 gap-5 sm:grid-cols-2 sm:gap-4">
        <Select
          label="Ships from (district)"
          optional={false}
          value={fromDistrict}
          options={[["", "Choose a district"], ...BD_DISTRICTS]}
          onChange={(next) => change({ fromDistrict: next })}
        />
        <NumberField
          label="Packed weight (kg)"
          optional
          decimals
          placeholder="e.g. 1.2"
          value={weightKg}
          onChange={(next) => change({ weightKg: next })}
        />
      </div>
      <Couriers shipping={shipping} onChange={(couriers) => change({ couriers })} />
      <Checkbox checked={pickup} onChange={(pickup) => change({ pickup })}>
        <b>Pickup allowed</b> — the winner can collect it from you in{" "}
        {fromDistrict || "your district"}.
      </Checkbox>
      <ErrorList errors={errors} />
    </div>
  );
}

type Courier = LotShipping["couriers"][number];

type CouriersProps = { shipping: LotShipping; onChange: (couriers: Courier[]) => void };

function Couriers({ shipping: { payer, couriers }, onChange }: CouriersProps) {
  const isPaidByWinner = payer === "buyer";
  const unlisted = BD_COURIERS.find((name) => !couriers.some((courier) => courier.name === name));
  const change = (at: number, changes: Partial<Courier>) =>
    onChange(
      couriers.map((courier, other) => (other === at ? { ...courier, ...changes } : courier)),
    );
  return (
    <fieldset>
      <legend className="mb-1.5 font-semibold text-sm">
        Couriers{isPaidByWinner && " and the fee the winner pays"}
      </legend>
      <ul className="grid gap-2">
        {couriers.map(({ name, feeBdt }, at) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: one courier may stand there twice.
          <li key={at} className="flex items-center gap-2">
            <Select
              aria-label={`Courier ${at + 1}`}
              value={name}
              options={BD_COURIERS}
              onChange={(chosen) => change(at, { name: chosen })}
              className="min-w-0 flex-1"
            />
            {isPaidByWinner && (
              <NumberField
                aria-label={`${name} fee in Taka`}
                before="৳"
                placeholder="130"
                value={feeBdt || null}
                onChange={(fee) => change(at, { feeBdt: fee ?? 0 })}
                className="w-28 shrink-0"
              />
            )}
            <button
              type="button"
              aria-label={`Remove ${name}`}
              onClick={() => onChange(couriers.filter((_, other) => other !== at))}
              className="flex size-11 shrink-0 items-center justify-center rounded-card hover:bg-white"
            >
              <X size={18} aria-hidden="true" />
            </button>
          </li>
        ))}
      </ul>
      {couriers.length < MAX_COURIERS && (
        <button
          type="button"
          onClick={() => onChange([...couriers, { name: unlisted ?? "Other courier", feeBdt: 0 }])}
          className={`mt-2 ${buttonClass("plain", "small")}`}
        >
          <Plus size={16} aria-hidden="true" />
          Add a courier
        </button>
      )}
      {isPaidByWinner && (
        <p className="mt-2 text-muted text-sm">
          Write the real fee to the winner's area (up to {formatTaka(MAX_COURIER_FEE_BDT)}). The
          winner sees the lowest one on the lot.
        </p>
      )}
    </fieldset>
  );
}

/*
 * Renders the delivery choices of a lot as controlled inputs, with the errors beneath them. No
 * state is kept here: an edit builds a complete new shipping object from the current prop plus the
 * changed fields and hands it to onChange, so the parent must pass the result back for the edit to
 * show. The courier list works one level down in the same way: it hands up a whole new array,
 * which the outer component merges into the shipping object.
 */
import { Plus, X } from "lucide-react";
import { useLang } from "../../base/lang";
import { BD_DISTRICTS } from "../../lib/districts";
import { formatTaka } from "../../lib/money";
import type { Bilingual } from "../../lib/sentence";
import { buttonClass } from "../../widgets/button-class";
import { Checkbox } from "../../widgets/Checkbox";
import { NumberField } from "../../widgets/NumberField";
import { RadioGroup } from "../../widgets/RadioGroup";
import { Select } from "../../widgets/Select";
import { BD_COURIERS, type LotShipping, MAX_COURIER_FEE_BDT, MAX_COURIERS } from "../lot-shipping";
import { ErrorList } from "./ErrorList";

type BangladeshShippingProps = {
  shipping: LotShipping;
  /**
   * Receives the complete object, so the caller can replace its value without merging.
   */
  onChange: (shipping: LotShipping) => void;
  errors: readonly Bilingual[];
};

/** The shipping options for a lot in Bangladesh. */
export function BangladeshShipping({ shipping, onChange, errors }: BangladeshShippingProps) {
  // The changes are spread last, so they win over the current values: change({ pickup: true })
  // keeps payer, district, weight and couriers. The base is the prop of this render, so two calls
  // from one render would both start from it and the second would drop the first one's change.
  const change = (changes: Partial<LotShipping>) => onChange({ ...shipping, ...changes });
  // fromDistrict is "" until a district is chosen; that matches the first option of the select,
  // and the pickup sentence then says "your district" instead of a name.
  const { payer, fromDistrict, weightKg, pickup } = shipping;
  const { t, place } = useLang();
  return (
    <div className="grid grid-cols-1 gap-5 rounded-card bg-alt p-4">
      <RadioGroup
        label={t("Who pays for delivery?", "ডেলিভারি চার্জ কে দেবেন?")}
        optional={false}
        options={[
          ["buyer", t("The winner pays", "যিনি জিতবেন")],
          ["seller", t("I pay (free shipping)", "আমি (ফ্রি ডেলিভারি)")],
        ]}
        value={payer}
        onChange={(next) => change({ payer: next })}
      />
      <div className="grid grid-cols-1 gap-5 sm:grid-cols-2 sm:gap-4">
        <Select
          label={t("Ships from (district)", "কোন জেলা থেকে পাঠাবেন")}
          optional={false}
          value={fromDistrict}
          options={[
            ["", t("Choose a district", "জেলা বেছে নিন")],
            ...BD_DISTRICTS.map((district) => [district, place(district)] as const),
          ]}
          onChange={(next) => change({ fromDistrict: next })}
        />
        <NumberField
          label={t("Packed weight (kg)", "প্যাকেটসহ ওজন (কেজি)")}
          optional
          decimals
          placeholder={t("e.g. 1.2", "যেমন 1.2")}
          value={weightKg}
          onChange={(next) => change({ weightKg: next })}
        />
      </div>
      <Couriers shipping={shipping} onChange={(couriers) => change({ couriers })} />
      <Checkbox checked={pickup} onChange={(pickup) => change({ pickup })}>
        <b>{t("Pickup allowed", "নিজে এসে নেওয়া যাবে")}</b>
        {t(
          ` — the winner can collect it from you in ${fromDistrict || "your district"}.`,
          ` — বিজয়ী ${fromDistrict ? place(fromDistrict) : "আপনার জেলা"} থেকে নিজে এসে নিতে পারবেন।`,
        )}
      </Checkbox>
      <ErrorList errors={errors} />
    </div>
  );
}

/**
 * Taken from the element type of the list, so it follows LotShipping when the fields of a courier
 * change.
 */
type Courier = LotShipping["couriers"][number];

type CouriersProps = { shipping: LotShipping; onChange: (couriers: Courier[]) => void };

function Couriers({ shipping: { payer, couriers }, onChange }: CouriersProps) {
  const { t, named } = useLang();
  // Decides only what is displayed. Switching the payer to the seller hides the fees but leaves
  // feeBdt in the rows, so they appear again when the payer is switched back.
  const isPaidByWinner = payer === "buyer";
  // The first courier, in the order of BD_COURIERS, that no row uses yet; a new row starts with
  // it. It is undefined once all of them are used, and the new row is then named "Other courier",
  // even if such a row exists already.
  const unlisted = BD_COURIERS.find((name) => !couriers.some((courier) => courier.name === name));
  // Rows are addressed by position because a name can occur twice. With fees of 120 and 0,
  // change(1, { feeBdt: 150 }) gives 120 and 150; the other rows stay the same objects, and the
  // array itself is new.
  const change = (at: number, changes: Partial<Courier>) =>
    onChange(
      couriers.map((courier, other) => (other === at ? { ...courier, ...changes } : courier)),
    );
  // A fee of 0 means "not entered": the field then gets null and shows its placeholder, and a
  // cleared field is stored as 0 again. The add button disappears at MAX_COURIERS, while every row
  // can be removed, even the last one.
  return (
    <fieldset>
      <legend className="mb-1.5 font-semibold text-sm">
        {isPaidByWinner
          ? t("Couriers and the fee the winner pays", "কুরিয়ার, আর বিজয়ী যত চার্জ দেবেন")
          : t("Couriers", "কুরিয়ার")}
      </legend>
      <ul className="grid gap-2">
        {couriers.map(({ name, feeBdt }, at) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: one courier may stand there twice.
          <li key={at} className="flex items-center gap-2">
            <Select
              aria-label={t(`Courier ${at + 1}`, `কুরিয়ার ${at + 1}`)}
              value={name}
              options={BD_COURIERS.map((courier) => [courier, named(courier)] as const)}
              onChange={(chosen) => change(at, { name: chosen })}
              className="min-w-0 flex-1"
            />
            {isPaidByWinner && (
              <NumberField
                aria-label={t(`${name} fee in Taka`, `${named(name)}: চার্জ কত টাকা`)}
                before="৳"
                placeholder="130"
                value={feeBdt || null}
                onChange={(fee) => change(at, { feeBdt: fee ?? 0 })}
                className="w-28 shrink-0"
              />
            )}
            <button
              type="button"
              aria-label={t(`Remove ${name}`, `${named(name)} বাদ দিন`)}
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
          {t("Add a courier", "কুরিয়ার যোগ করুন")}
        </button>
      )}
      {isPaidByWinner && (
        <p className="mt-2 text-muted text-sm">
          {t(
            `Write the real fee to the winner's area (up to ${formatTaka(MAX_COURIER_FEE_BDT)}). The winner sees the lowest one on the lot.`,
            `বিজয়ীর এলাকায় পাঠাতে আসলে যত লাগে তাই লিখুন (সর্বোচ্চ ${formatTaka(MAX_COURIER_FEE_BDT)})। লটে সবচেয়ে কম চার্জটি দেখানো হয়।`,
          )}
        </p>
      )}
    </fieldset>
  );
}

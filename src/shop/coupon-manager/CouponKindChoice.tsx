/*
 * Offers the coupon kinds as radio cards and reports the chosen one; the parent holds the choice.
 * The cards and their order come from the kinds that MANAGER_TEXTS has for the mode, so a kind
 * without an entry there can't be chosen.
 */
import { useId } from "react";
import { useLang } from "../../base/lang";
import type { CouponKind } from "./coupon-form";
import { type CouponMode, MANAGER_TEXTS } from "./manager-texts";

type CouponKindChoiceProps = {
  mode: CouponMode;
  value: CouponKind;
  onChange: (kind: CouponKind) => void;
};

export function CouponKindChoice({ mode, value, onChange }: CouponKindChoiceProps) {
  const { t, say } = useLang();
  // Radios need a shared name to form a group; useId makes it unique, so two of these choices on
  // one page don't clear each other.
  const name = useId();
  const { kinds } = MANAGER_TEXTS[mode];
  return (
    <fieldset>
      <legend className="mb-1.5 font-semibold text-sm">{t("Coupon type", "কুপনের ধরন")}</legend>
      <div className="grid gap-2 sm:grid-cols-3">
        {(Object.keys(kinds) as CouponKind[]).map((kind) => {
          const [title, text] = kinds[kind];
          return (
            <label
              key={kind}
              className="never-covered cursor-pointer rounded-card border border-line-strong p-3 text-sm hover:bg-alt has-checked:border-action has-checked:ring-1 has-checked:ring-action has-focus-visible:outline-2 has-focus-visible:outline-focus"
            >
              <input
                type="radio"
                name={name}
                checked={kind === value}
                onChange={() => onChange(kind)}
                className="sr-only"
              />
              <span className="block font-semibold">{say(title)}</span>
              <span className="text-muted">{say(text)}</span>
            </label>
          );
        })}
      </div>
    </fieldset>
  );
}

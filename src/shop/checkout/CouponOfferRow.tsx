/*
 * Draws one coupon as a row with its value, title, conditions and a button that applies it. The
 * eligible flag decides nearly everything: an eligible coupon has the colours of its scope, shows
 * the saving and its code, and can be pressed. The others are grey and disabled, with the missing
 * condition in place of the saving.
 */
import { useLang } from "../../base/lang";
import { formatTaka } from "../../lib/money";
import { describeCouponConditions, describeCouponDiscount } from "../coupon-texts";
import type { CouponOffer } from "../operations";
import { COUPON_SCOPES } from "./coupon-scopes";

type CouponOfferRowProps = { offer: CouponOffer; onApply: (code: string) => void };

/** A coupon offered to the buyer; `reason` names the missing condition. */
export function CouponOfferRow({ offer, onApply }: CouponOfferRowProps) {
  // Kept whole because describeCouponConditions needs the language object itself.
  const lang = useLang();
  const { bn, t, say } = lang;
  // The meaning of value depends on discountType: 10 is shown as "10%" for a percent coupon and as
  // an amount in taka otherwise. An empty title is replaced by a description of the discount.
  const { code, scope, title, discountType, value, eligible, potentialDiscountBdt, reason } = offer;
  const { label, Icon, tint, solid, border } = COUPON_SCOPES[scope];
  // May be empty. The row then shows the scope label alone, without a separator after it.
  const conditions = describeCouponConditions(offer, lang);
  return (
    <li
      className={`flex items-stretch overflow-hidden rounded-card border ${eligible ? border : "border-line"}`}
    >
      <span
        className={`flex w-14 shrink-0 sm:w-18 flex-col items-center justify-center gap-1 font-bold ${eligible ? tint : "bg-alt text-muted"}`}
      >
        <Icon size={18} aria-hidden="true" />
        {discountType === "percent" ? `${value}%` : formatTaka(value)}
      </span>
      <span className="min-w-0 flex-1 px-2 py-2 sm:px-3">
        <span className={`block font-semibold ${eligible ? "" : "text-muted"}`}>
          {title || describeCouponDiscount(offer, bn)}
        </span>
        <span className="block text-muted text-xs">
          {[say(label), conditions].filter(Boolean).join(" · ")}
        </span>
        {eligible ? (
          <span className="block text-success">
            {t(
              `Save ${formatTaka(potentialDiscountBdt)} · code`,
              `${formatTaka(potentialDiscountBdt)} বাঁচবে · কোড`,
            )}{" "}
            <code>{code}</code>
          </span>
        ) : (
          <span className="block text-warning">{say(reason)}</span>
        )}
      </span>
      <button
        type="button"
        aria-label={t(`Apply ${code}`, `${code} যোগ করুন`)}
        disabled={!eligible}
        onClick={() => onApply(code)}
        className={`mr-2 min-h-11 self-center rounded-card px-3 font-semibold ${eligible ? solid : "bg-alt text-muted"}`}
      >
        {t("Apply", "যোগ করুন")}
      </button>
    </li>
  );
}

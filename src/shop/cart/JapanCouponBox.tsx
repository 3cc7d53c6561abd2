/*
 * Switches between a form for a coupon code and a note that shows the accepted discount. The text
 * being typed is held here, while the applied code, the check and its result belong to `coupon`.
 * Submitting calls `apply`, and the next render follows what the coupon then reports.
 */
import { type FormEvent, useState } from "react";
import { useLang } from "../../base/lang";
import { formatTakaRounded } from "../../lib/money";
import { BusyButton } from "../../widgets/BusyButton";
import { buttonClass } from "../../widgets/button-class";
import { TextField } from "../../widgets/TextField";
import type { JapanCoupon } from "./use-japan-coupon";

/** The coupon field of a Japan order; `disabled` while no item is selected. */
export function JapanCouponBox({ coupon, disabled }: { coupon: JapanCoupon; disabled: boolean }) {
  const { t } = useLang();
  // The coupon's code is read only on mount, which fills the field again after a reload. Later
  // changes to `coupon.code` don't touch what is typed.
  const [typed, setTyped] = useState(coupon.code);
  const { result, checking, accepted } = coupon;

  if (accepted) {
    const { code, title, discountBdt } = accepted;
    return (
      <div className="flex items-center gap-3 rounded-card bg-accent-surface py-1 pr-1 pl-3 text-sm">
        <p role="status" className="flex-1">
          <b>{t(`${code} applied`, `${code} যোগ হয়েছে`)}</b>
          {title && ` — ${title}`}: −{formatTakaRounded(discountBdt)}{" "}
          {t("off the Zemora fee", "(Zemora ফি থেকে)")}
        </p>
        <button
          type="button"
          onClick={() => {
            coupon.remove();
            // This component stays mounted when the form returns, so without clearing the text the
            // removed code would be back in the field.
            setTyped("");
          }}
          className="min-h-11 rounded-card px-3 font-semibold hover:bg-white/60"
        >
          {t("Remove", "সরান")}
        </button>
      </div>
    );
  }

  function submit(event: FormEvent) {
    // Keeps the browser from sending the form and loading the page anew.
    event.preventDefault();
    coupon.apply(typed);
  }

  // A refused code stays in the field beside its reason, ready to be corrected. A code of spaces
  // alone can't be submitted.
  return (
    <form onSubmit={submit}>
      <TextField
        label={t("Zemora coupon", "Zemora কুপন")}
        error={result?.ok === false && result.reason}
        placeholder={t("Enter coupon code", "কুপন কোড")}
        value={typed}
        onChange={(text) => setTyped(text.toUpperCase())}
        maxLength={40}
        disabled={disabled}
        autoComplete="off"
        autoCapitalize="characters"
        spellCheck={false}
        beside={
          <BusyButton
            type="submit"
            busy={checking}
            busyText={<span className="sr-only">{t("Checking", "দেখা হচ্ছে")}</span>}
            look={`${buttonClass("plain")} shrink-0`}
            disabled={disabled || !typed.trim()}
          >
            {t("Apply", "যোগ করুন")}
          </BusyButton>
        }
      />
    </form>
  );
}

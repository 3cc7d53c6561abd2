/*
 * Draws a small form with one field for a phone number or an order number and leaves submitting to
 * the handler from useTrackOrder. The field is uncontrolled: its text lives in the DOM under the
 * name "order", not in React state.
 */
import { useLang } from "../base/lang";
import { useTrackOrder } from "./use-track-order";

/** The footer's way to the public tracking page. */
export function TrackOrderForm() {
  const { t } = useLang();
  // The call in onSubmit is a hook that runs on every render and returns the handler, so it must
  // stay unconditional.
  return (
    <form onSubmit={useTrackOrder()}>
      <div className="flex gap-2">
        <input
          name="order"
          autoComplete="off"
          aria-label={t("Phone number or order number", "ফোন নম্বর বা অর্ডার নম্বর")}
          placeholder={t("Phone or order no.", "ফোন বা অর্ডার নম্বর")}
          className="h-11 min-w-0 flex-1 rounded-card border border-white/25 bg-white/10 px-3 placeholder:text-white/60 hover:border-white/50"
        />
        <button
          type="submit"
          className="h-11 rounded-card bg-white px-4 font-semibold text-ink text-sm hover:bg-white/85"
        >
          {t("Track", "ট্র্যাক করুন")}
        </button>
      </div>
      <p className="mt-2 text-white/60 text-xs">
        {t("For example 01700000000 or #AB12CD34.", "যেমন 01700000000 বা #AB12CD34।")}
      </p>
    </form>
  );
}

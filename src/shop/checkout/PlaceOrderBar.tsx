/*
 * Sticks to the bottom of narrow screens with the total and an order button, and disappears from
 * the sm width up. It holds no state: its flags mean the same as in CheckoutSummary, so both need
 * the same values for their buttons to agree.
 */
import { useLang } from "../../base/lang";
import { formatTaka } from "../../lib/money";
import { BusyButton } from "../../widgets/BusyButton";
import { InterruptedNotice } from "../InterruptedNotice";

type PlaceOrderBarProps = {
  totalBdt: number;
  /**
   * Shows the notice here on narrow screens, exactly where the summary hides its own.
   */
  interrupted: boolean;
  placing: boolean;
  canPlace: boolean;
  onPlace: () => void;
};

/** Keeps the total and the order button visible on phones, where the summary is far below. */
export function PlaceOrderBar({
  totalBdt,
  interrupted,
  placing,
  canPlace,
  onPlace,
}: PlaceOrderBarProps) {
  // The bottom padding includes the safe area, which keeps the button clear of a phone's home
  // indicator.
  const { t } = useLang();
  return (
    <div className="sticky bottom-0 z-30 -mx-4 -mb-4 border-line border-t bg-white px-4 pt-2 pb-[calc(0.5rem+env(safe-area-inset-bottom))] sm:hidden">
      {interrupted && <InterruptedNotice className="mb-2" />}
      <div className="flex items-center justify-between gap-4">
        <p className="text-muted text-xs">
          {t("Order total", "সর্বমোট")}
          <b className="block text-ink text-lg tabular-nums">{formatTaka(totalBdt)}</b>
        </p>
        <BusyButton
          busy={placing}
          busyText={t("Placing…", "অর্ডার হচ্ছে…")}
          color="shop"
          disabled={!canPlace}
          onClick={onPlace}
        >
          {t("Place your order", "অর্ডার করুন")}
        </BusyButton>
      </div>
    </div>
  );
}

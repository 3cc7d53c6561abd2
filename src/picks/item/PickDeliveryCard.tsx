/*
 * Shows how long delivery from Japan takes, the dates to expect for an order made today, and the
 * steps until arrival. The dates are worked out from the current time, and the steps come from a
 * shared list that depends on whether the item is an auction. For an item that is gone the dates
 * are left out, but the usual duration and the steps remain.
 */
import { Home, type LucideIcon, Package, Plane, ShoppingBag, Warehouse } from "lucide-react";
import { useLang } from "../../base/lang";
import { useNow } from "../../lib/hooks";
import { buttonClass } from "../../widgets/button-class";
import { ExternalLink } from "../../widgets/ExternalLink";
import {
  deliveryWindow,
  JAPAN_DELIVERY_DAYS,
  type JapanOrderStep,
  japanOrderSteps,
} from "../japan-delivery";

/**
 * The Record type demands an icon for each step key, so a new key in JapanOrderStep fails to
 * compile until it gets one here.
 */
const ICONS: Record<JapanOrderStep["key"], LucideIcon> = {
  order: ShoppingBag,
  buy: Package,
  japan: Warehouse,
  fly: Plane,
  deliver: Home,
};

type PickDeliveryCardProps = {
  /**
   * Changes the wording from ordering today to winning today, and selects the steps for an
   * auction.
   */
  isAuction?: boolean;
  /** The item can't be ordered any more. */
  isGone?: boolean;
  /**
   * The button to ask is left out when this is null, missing or empty.
   */
  askLink?: string | null;
};

/** The expected delivery dates and the steps until then. */
export function PickDeliveryCard({
  isAuction = false,
  isGone = false,
  askLink,
}: PickDeliveryCardProps) {
  const { bn, t, say } = useLang();
  // Recomputed from the clock on each render. It also runs for an item that is gone, because hooks
  // can't be called conditionally; the dates are just not shown then.
  const { from, to } = deliveryWindow(useNow(), bn);
  return (
    <section aria-labelledby="delivery" className="grid gap-4 rounded-card border border-line p-4">
      <div>
        <p className="font-semibold text-muted text-xs">{t("Delivery", "ডেলিভারি")}</p>
        <h2 id="delivery" className="text-lg">
          {say(JAPAN_DELIVERY_DAYS)}
        </h2>
        {!isGone && (
          <p className="mt-1 text-sm">
            {isAuction
              ? t("Win today — arrives about", "আজ জিতলে পৌঁছাবে আনুমানিক")
              : t("Order today — arrives about", "আজ অর্ডার করলে পৌঁছাবে আনুমানিক")}
            <br />
            <b>
              {from} – {to}
            </b>
          </p>
        )}
      </div>
      <ol>
        {japanOrderSteps(isAuction).map(({ key, title, body }) => {
          // The capital letter is needed: JSX takes a lower-case name for an HTML tag, not for a
          // component.
          const Icon = ICONS[key];
          return (
            <li key={key} className="group relative flex gap-3 pb-4 last:pb-0">
              <span
                aria-hidden="true"
                className="absolute top-8 bottom-0 left-4 w-px bg-line group-last:hidden"
              />
              <span className="flex size-8 shrink-0 items-center justify-center rounded-full bg-alt">
                <Icon size={16} aria-hidden="true" />
              </span>
              <div className="text-sm">
                <p className="font-semibold">{say(title)}</p>
                <p className="text-muted">{say(body)}</p>
              </div>
            </li>
          );
        })}
      </ol>
      <p className="text-muted text-xs">
        {t(
          "Times can be longer around holidays or customs checks.",
          "ছুটি বা কাস্টমসের কারণে একটু বেশি সময় লাগতে পারে।",
        )}
      </p>
      {askLink && (
        <ExternalLink href={askLink} className={buttonClass("plain")}>
          {t("Ask Zemora on WhatsApp", "WhatsApp-এ Zemora-কে জিজ্ঞেস করুন")}
        </ExternalLink>
      )}
    </section>
  );
}

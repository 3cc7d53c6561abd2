/*
 * Shows one coupon with its uses and conditions, and lets it be switched or edited. A switch calls
 * its setter with the opposite of the coupon's present value and hands the answer to tell, which
 * shows or clears the reason. The row keeps no copy of active or isPublic, so a switch changes its
 * look only when a new coupon prop comes in. The editor opens below the row, with its open state
 * held by the parent.
 */
import { type ReactNode, useState } from "react";
import { useLang } from "../../base/lang";
import { useBusy, useNow } from "../../lib/hooks";
import type { Result } from "../../lib/result";
import type { Sentence } from "../../lib/sentence";
import { BusyButton } from "../../widgets/BusyButton";
import { buttonClass } from "../../widgets/button-class";
import { Problem } from "../../widgets/FormError";
import { setV4CouponActive, setV4CouponPublic } from "../change-coupons";
import { COUPON_SCOPES } from "../checkout/coupon-scopes";
import { COUPON_SCOPE_LABELS, type Coupon, type CouponScope, hasCouponEnded } from "../coupon";
import { describeCouponConditions, describeCouponDiscount } from "../coupon-texts";
import { CouponEditor } from "./CouponEditor";

/** Older coupons may have no scope. */
const scopeOf = ({ sellerId, scope }: Coupon): CouponScope => {
  // The same rule as for new coupons: an owner means "seller", whatever scope is stored.
  if (sellerId) return "seller";
  // An undefined scope is looked up as the key "undefined", which isn't found, so the coupon
  // counts as "platform". An unknown scope does too; without this, COUPON_SCOPES[scope] in
  // CouponRow would be undefined and taking Icon from it would throw.
  return scope in COUPON_SCOPES && scope !== "seller" ? scope : "platform";
};

type CouponRowProps = {
  coupon: Coupon;
  /** True when discount and limits can be changed. */
  isEditable: boolean;
  isOpen: boolean;
  /**
   * Serves both the Edit button and the editor's onDone, so on an open row it has to close it.
   */
  onToggle: () => void;
};

/** A coupon with its buttons to disable, show or edit it. */
export function CouponRow({ coupon, isEditable, isOpen, onToggle }: CouponRowProps) {
  const lang = useLang();
  const { bn, t, say } = lang;
  const { id, code, title, active, isPublic, usedCount, usageLimit, perUserLimit } = coupon;
  const [reason, setReason] = useState<Sentence>("");
  // Separate from active: an ended coupon can still read "Active", and its switches stay usable.
  const isOver = hasCouponEnded(coupon, useNow());
  const scope = scopeOf(coupon);
  // A missing or zero limit leaves just the count: "3 / 10" with a limit of 10, 3 without one.
  const uses = usageLimit ? `${usedCount} / ${usageLimit}` : usedCount;
  const { Icon, tint } = COUPON_SCOPES[scope];
  // Both switches share one reason, so a later success of either also clears the other's error.
  const tell = (answer: Result) => setReason(answer.ok ? "" : answer.reason);
  return (
    <li className="py-3">
      <div className="flex flex-wrap items-center gap-3">
        <span className={`flex size-11 shrink-0 items-center justify-center rounded-card ${tint}`}>
          <Icon size={20} aria-hidden="true" />
        </span>
        <div className="wrap-anywhere min-w-0 grow basis-60">
          <p className="flex flex-wrap items-center gap-2">
            <code className="font-bold">{code}</code>
            <span className={`rounded-full px-2 py-0.5 font-semibold text-xs ${tint}`}>
              {say(COUPON_SCOPE_LABELS[scope])}
            </span>
            {isOver && <span className="font-semibold text-live text-xs">{t("Ended", "শেষ")}</span>}
          </p>
          <p className="text-sm">
            {[title, describeCouponDiscount(coupon, bn), describeCouponConditions(coupon, lang)]
              .filter(Boolean)
              .join(" · ")}
          </p>
          <p className="text-muted text-xs">
            {t(`Used ${uses}`, `${uses} বার চলেছে`)}
            {perUserLimit && t(` · ${perUserLimit} per customer`, ` · একজন ${perUserLimit} বার`)}
          </p>
        </div>
        <div data-step={`${isPublic} ${active}`} className="flex flex-wrap gap-2">
          <Switch isOn={isPublic} onPress={() => setV4CouponPublic(id, !isPublic).then(tell)}>
            {isPublic ? t("Shown at checkout", "চেকআউটে দেখায়") : t("Code only", "শুধু কোডে")}
          </Switch>
          <Switch
            isOn={active}
            look={active ? "text-success!" : "text-muted!"}
            onPress={() => setV4CouponActive(id, !active).then(tell)}
          >
            {active ? t("Active", "চালু") : t("Paused", "বন্ধ")}
          </Switch>
          {isEditable && (
            <button
              type="button"
              aria-expanded={isOpen}
              onClick={onToggle}
              className={buttonClass("plain", "small")}
            >
              {t("Edit", "বদলান")}
            </button>
          )}
        </div>
      </div>
      <Problem text={reason} className="mt-2" />
      {isOpen && <CouponEditor coupon={coupon} onDone={onToggle} />}
    </li>
  );
}

type SwitchProps = {
  isOn: boolean;
  /**
   * Returns the promise of the whole change, answer included, because run is given this function
   * to carry out.
   */
  onPress: () => Promise<void>;
  look?: string;
  children: ReactNode;
};

function Switch({ isOn, onPress, look = "", children }: SwitchProps) {
  // Each switch has its own busy state, so waiting for one doesn't mark the other as busy.
  const { busy, run } = useBusy();
  return (
    <BusyButton
      color="plain"
      size="small"
      busy={busy}
      aria-pressed={isOn}
      onClick={() => run(onPress)}
      className={look}
    >
      {children}
    </BusyButton>
  );
}

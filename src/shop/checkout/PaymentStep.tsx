/*
 * Lets the buyer choose how to pay, as the second checkout step. The options come from
 * SHOP_PAYMENT_OPTIONS and the choice is kept by the caller. Only Cash on Delivery can be blocked;
 * it then stays in the list, disabled, with the reason in place of its hint.
 */
import { Banknote, Landmark, type LucideIcon, Smartphone } from "lucide-react";
import { useLang } from "../../base/lang";
import type { Sentence } from "../../lib/sentence";
import { type PaymentMethod, SHOP_PAYMENT_OPTIONS } from "../../order/payment-methods";
import { CheckoutStep } from "./CheckoutStep";

/**
 * Keyed by the kinds that occur in the options, so an option of a new kind doesn't compile until
 * it has an icon here.
 */
const ICONS: Record<(typeof SHOP_PAYMENT_OPTIONS)[number]["kind"], LucideIcon> = {
  phone: Smartphone,
  bank: Landmark,
  cash: Banknote,
};

type PaymentStepProps = {
  /**
   * The method in effect, which may differ from the one the buyer clicked last while Cash on
   * Delivery is blocked.
   */
  value: PaymentMethod;
  /**
   * Switching to another method calls this twice with the same id, once for the click and once for
   * the change, so a repeated call must do no harm.
   */
  onChange: (method: PaymentMethod) => void;
  /** Why Cash on Delivery isn't possible; empty when it is. */
  codBlocked: Sentence;
};

export function PaymentStep({ value, onChange, codBlocked }: PaymentStepProps) {
  const { t, say } = useLang();
  const title = t("Payment method", "পেমেন্ট পদ্ধতি");
  return (
    <CheckoutStep number={2} title={title} done>
      <fieldset className="grid gap-2 sm:grid-cols-2">
        <legend className="sr-only">{title}</legend>
        {SHOP_PAYMENT_OPTIONS.map(({ id, kind, label, hint }) => {
          const Icon = ICONS[kind];
          // The step is marked done from the start, because one method is always given as value.
          const blocked = id === "cod" && codBlocked !== "";
          return (
            <label
              key={id}
              className="flex cursor-pointer items-start gap-3 rounded-card border border-line-strong p-3 hover:bg-alt has-checked:border-action has-disabled:cursor-not-allowed has-disabled:border-line has-disabled:bg-alt has-checked:ring-1 has-checked:ring-action"
            >
              <input
                type="radio"
                name="payment-method"
                checked={id === value}
                disabled={blocked}
                // The selected method may only be a temporary replacement for Cash on Delivery. A
                // click on it makes it permanent.
                onClick={() => onChange(id)}
                onChange={() => onChange(id)}
                className="mt-0.5 size-5 shrink-0 accent-action"
              />
              <span className="min-w-0 flex-1">
                <span className={`block font-semibold ${blocked ? "text-muted" : ""}`}>
                  {say(label)}
                </span>
                <span className="block text-muted text-sm">{say(blocked ? codBlocked : hint)}</span>
              </span>
              <Icon size={22} strokeWidth={1.75} aria-hidden="true" className="text-muted" />
            </label>
          );
        })}
      </fieldset>
    </CheckoutStep>
  );
}

import { Check } from "lucide-react";
import { useLang } from "../base/lang";
import { eitherOf } from "../lib/words";
import { SEND_NAMES, SEND_NAMES_BN } from "../order/payment-methods";
import { BEFORE_YOU_PAY_CHECKS, BEFORE_YOU_PAY_CHECKS_BN } from "./japan-delivery";

const SECURE = `Secure ordering with Zemora — pay with ${eitherOf(SEND_NAMES)}.`;
const SECURE_BN = `Zemora-এ নিরাপদে অর্ডার করুন, পেমেন্ট ${eitherOf(SEND_NAMES_BN, "বা")} দিয়ে।`;

/** What Zemora finds out before the customer pays for something in Japan. */
export function BeforeYouPay({ compact = false }: { compact?: boolean }) {
  const { t, bn } = useLang();
  const checks = bn ? BEFORE_YOU_PAY_CHECKS_BN : BEFORE_YOU_PAY_CHECKS;
  return (
    <div className="text-sm">
      <p className="font-semibold">
        {t(
          "Before you pay, Zemora checks with the seller in Japan:",
          "আপনি পেমেন্ট করার আগে Zemora জাপানের বিক্রেতার সাথে মিলিয়ে দেখে:",
        )}
      </p>
      <ul className="mt-1 grid gap-1">
        {[...checks, ...(compact ? [] : [t(SECURE, SECURE_BN)])].map((check) => (
          <li key={check} className="flex gap-2">
            <Check size={16} aria-hidden="true" className="mt-0.5 shrink-0 text-success" />
            {check}
          </li>
        ))}
      </ul>
    </div>
  );
}

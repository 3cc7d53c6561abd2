import { Check } from "lucide-react";
import { eitherOf } from "../lib/words";
import { SEND_NAMES } from "../order/payment-methods";
import { BEFORE_YOU_PAY_CHECKS } from "./japan-delivery";

const SECURE = `Secure ordering with Zemora — pay with ${eitherOf(SEND_NAMES)}.`;

/** What Zemora finds out before the customer pays for something in Japan. */
export const BeforeYouPay = ({ compact = false }: { compact?: boolean }) => (
  <div className="text-sm">
    <p className="font-semibold">Before you pay, Zemora checks with the seller in Japan:</p>
    <ul className="mt-1 grid gap-1">
      {[...BEFORE_YOU_PAY_CHECKS, ...(compact ? [] : [SECURE])].map((check) => (
        <li key={check} className="flex gap-2">
          <Check size={16} aria-hidden="true" className="mt-0.5 shrink-0 text-success" />
          {check}
        </li>
      ))}
    </ul>
  </div>
);

/*
 * Renders a short bilingual list of what is checked with the seller before payment. The texts are
 * constants outside the component, and the current language is applied while rendering.
 */
import { Check } from "lucide-react";
import { useLang } from "../base/lang";
import { eitherOf } from "../lib/words";
import { TRANSFER_METHOD_NAMES } from "../order/payment-methods";

/**
 * The English text also serves as the React key of its row, so no two entries may share it.
 */
const CHECKS = [
  { en: "It is still available", bn: "পণ্যটি এখনো আছে কি না" },
  {
    en: "Today’s price — you see any change before paying",
    bn: "আজকের দাম। বদলালে পেমেন্টের আগেই দেখবেন",
  },
  { en: "The seller’s own conditions", bn: "বিক্রেতার নিজের শর্ত" },
];

/**
 * Names the transfer methods from the shared list, so a change there reaches this sentence too. It
 * is the last row, and compact mode leaves it out.
 */
const SECURE = {
  en: `Secure ordering with Zemora — pay with ${eitherOf(TRANSFER_METHOD_NAMES.en)}.`,
  bn: `Zemora-এ নিরাপদে অর্ডার করুন, পেমেন্ট ${eitherOf(TRANSFER_METHOD_NAMES.bn, "বা")} দিয়ে।`,
};

/** Explains what Zemora checks before a customer pays for an item from Japan. */
export function BeforeYouPay({ compact = false }: { compact?: boolean }) {
  const { t, say } = useLang();
  return (
    <div className="text-sm">
      <p className="font-semibold">
        {t(
          "Before you pay, Zemora checks with the seller in Japan:",
          "আপনি পেমেন্ট করার আগে Zemora জাপানের বিক্রেতার সাথে মিলিয়ে দেখে:",
        )}
      </p>
      <ul className="mt-1 grid gap-1">
        {[...CHECKS, ...(compact ? [] : [SECURE])].map((check) => (
          <li key={check.en} className="flex gap-2">
            <Check size={16} aria-hidden="true" className="mt-0.5 shrink-0 text-success" />
            {say(check)}
          </li>
        ))}
      </ul>
    </div>
  );
}

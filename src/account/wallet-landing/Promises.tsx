/*
 * Shows three assurances about the wallet as cards with icons on a yellow band.
 */
import { ListChecks, ShieldCheck, Undo2 } from "lucide-react";
import { useLang } from "../../base/lang";
import { Band } from "./Band";

/**
 * Holds both languages because t comes from a hook and exists only inside a component; the choice
 * between en and bn is made while rendering.
 */
const PROMISES = [
  {
    Icon: ShieldCheck,
    en: "Only Zemora’s server can change a balance",
    bn: "শুধু Zemora সার্ভার ব্যালান্স বদলায়",
  },
  {
    Icon: Undo2,
    en: "Cancelled? Money back to the same pocket",
    bn: "বাতিল? টাকা একই পকেটে ফেরত",
  },
  {
    Icon: ListChecks,
    en: "Every taka has a line in your activity",
    bn: "প্রতিটি টাকার হিসাব লেনদেনে",
  },
];

export function Promises() {
  const { t } = useLang();
  // The English text is the key in both languages, so a change of language keeps the list items.
  return (
    <Band look="yellow">
      <ul className="grid gap-4 md:grid-cols-3">
        {PROMISES.map(({ Icon, en, bn }) => (
          <li
            key={en}
            className="flex items-center gap-4 rounded-card border-2 border-wallet-ink bg-white p-5 font-semibold"
          >
            <Icon aria-hidden="true" className="shrink-0" />
            {t(en, bn)}
          </li>
        ))}
      </ul>
    </Band>
  );
}

/*
 * Draws short facts about a buyer as coloured pills; the caller decides what they say, and a list
 * without flags hides itself through empty:hidden.
 */
import { Info, TriangleAlert } from "lucide-react";
import type { CodBuyerFlag } from "../../../order/cod/cod-buyer-flags";

const FLAG_TONE_STYLES: Record<CodBuyerFlag["tone"], string> = {
  info: "border-[#BFDBFE] bg-[#EFF6FF] text-[#1E40AF]",
  warn: "border-[#FCD34D] bg-[#FFFBEB] text-[#92400E]",
  bad: "border-[#FECACA] bg-[#FEF2F2] text-[#B91C1C]",
};

/**
 * The texts serve as React keys, so they must differ within one list.
 */
export const BuyerFlags = ({ flags }: { flags: readonly CodBuyerFlag[] }) => (
  <ul className="flex flex-wrap gap-2 empty:hidden">
    {flags.map(({ tone, text }) => {
      // Both warn and bad get the triangle, so only the colours tell them apart.
      const Icon = tone === "info" ? Info : TriangleAlert;
      return (
        <li
          key={text}
          className={`flex items-center gap-1.5 rounded-full border px-2.5 py-0.5 font-semibold text-xs ${FLAG_TONE_STYLES[tone]}`}
        >
          <Icon size={13} aria-hidden="true" className="shrink-0" />
          {text}
        </li>
      );
    })}
  </ul>
);

/*
 * Shows the text of an order's timer as a small pill, coloured by its level.
 */
import { TriangleAlert } from "lucide-react";
import type { OrderTimer } from "../../../staff/orders/timer";

const LOOKS: Record<OrderTimer["level"], string> = {
  ok: "bg-[#F3F4F6] text-console-muted",
  warn: "bg-[#FEF3C7] text-[#92400E]",
  late: "bg-[#FEE2E2] text-[#991B1B]",
};

/**
 * The late level also gets an icon with a spoken label, so it doesn't depend on colour alone.
 */
export const TimerBadge = ({ timer: { level, text } }: { timer: OrderTimer }) => (
  <span
    className={`inline-flex items-center gap-1 whitespace-nowrap rounded-full px-2 py-0.5 font-bold text-[11px] leading-4 ${LOOKS[level]}`}
  >
    {level === "late" && <TriangleAlert size={11} aria-label="Late:" />}
    {text}
  </span>
);

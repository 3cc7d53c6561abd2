/*
 * Draws a status as a coloured pill that shows the raw status text. The lookup decides only the
 * colours: "pending" gets the amber pair, and a status missing from the table stays readable in
 * grey.
 */
import { ownValue } from "../../lib/records";

const GOOD = "bg-[#CCFBF1] text-[#115E59]";
const OPEN = "bg-[#FEF3C7] text-[#92400E]";
const BAD = "bg-[#FEE2E2] text-[#991B1B]";

const LOOKS: Record<string, string> = {
  present: GOOD,
  approved: GOOD,
  incomplete: OPEN,
  pending: OPEN,
  rejected: BAD,
};

export const StatusTag = ({ status }: { status: string }) => (
  <span
    className={`inline-block rounded-full px-2 py-0.5 font-bold text-[11px] uppercase leading-4 ${ownValue(LOOKS, status) ?? "bg-[#F3F4F6] text-[#4B5563]"}`}
  >
    {status}
  </span>
);

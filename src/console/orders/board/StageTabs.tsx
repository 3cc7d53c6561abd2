import { ChevronRight } from "lucide-react";
import { formatTakaRounded } from "../../../lib/money";
import { sumOf } from "../../../lib/numbers";
import type { OrderPhase } from "../../../order/status";
import type { StageSum } from "../../../staff/orders/order-list";
import { ORDER_STAGES } from "../../../staff/orders/stages";
import { moveTabFocus } from "../../../widgets/tab-focus";

export type BoardStage = OrderPhase | "all";

const STAGE_COLORS: Record<BoardStage, string> = {
  verify: "#F59E0B",
  pack: "#2563EB",
  ship: "#7C3AED",
  transit: "#4F46E5",
  delivered: "#16A34A",
  done: "#15803D",
  closed: "#6B7280",
  all: "#111827",
};

const TABS: { key: BoardStage; label: string }[] = [
  ...ORDER_STAGES,
  { key: "all", label: "All orders" },
];

export const BOARD_STAGES = TABS.map(({ key }) => key);

/** Nothing waits at these stages, so wide screens stack their small tabs at the end. */
const SMALL: readonly BoardStage[] = ["done", "closed", "all"];

type StageTabsProps = {
  value: BoardStage;
  onChange: (stage: BoardStage) => void;
  /** A stage without sums is still being counted. */
  summary: Record<OrderPhase, StageSum | undefined>;
};

const countAll = (summary: StageTabsProps["summary"]): number | undefined => {
  const sums = Object.values(summary).filter((sum) => sum !== undefined);
  return sums.length === ORDER_STAGES.length ? sumOf(sums, ({ count }) => count) : undefined;
};

/** Stages of an order from left to right, with the number of orders in each. */
export const StageTabs = ({ value, onChange, summary }: StageTabsProps) => (
  <div
    role="tablist"
    aria-label="Order stages"
    onKeyDown={moveTabFocus}
    className="zm-admin-scroll -mx-1 flex gap-4 overflow-x-auto p-1 xl:grid xl:grid-flow-col xl:grid-cols-[repeat(5,minmax(8rem,1fr))_auto] xl:grid-rows-3 xl:gap-y-1"
  >
    {TABS.map(({ key, label }) => {
      const {
        count,
        late = 0,
        valueBdt = 0,
      } = key === "all" ? { count: countAll(summary) } : (summary[key] ?? {});
      const isSmall = SMALL.includes(key);
      const selected = key === value;
      return (
        <button
          key={key}
          type="button"
          role="tab"
          aria-selected={selected}
          tabIndex={selected ? 0 : -1}
          onClick={() => onChange(key)}
          className={`relative shrink-0 rounded-2xl border bg-white px-3.5 py-2.5 text-left hover:bg-[#F9FAFB] ${isSmall ? "xl:flex xl:items-center xl:justify-between xl:gap-3 xl:rounded-[9px] xl:py-0.5" : "min-w-32 grow xl:row-span-3"} ${selected ? "ring-2" : "border-line"}`}
          style={
            selected
              ? ({ borderColor: STAGE_COLORS[key], "--tw-ring-color": STAGE_COLORS[key] } as object)
              : {}
          }
        >
          <span className="flex items-center gap-1.5 whitespace-nowrap font-semibold text-xs">
            <StageDot stage={key} />
            {label}
          </span>
          <span className={`mt-1 flex items-center gap-2 ${isSmall ? "xl:mt-0" : ""}`}>
            <span
              className={`font-extrabold text-console-heading text-xl tabular-nums ${isSmall ? "xl:text-sm" : ""}`}
            >
              {count ?? "…"}
            </span>
            {!isSmall && late > 0 && (
              <span className="whitespace-nowrap rounded-full bg-[#FEE2E2] px-2 font-bold text-[#991B1B] text-[11px]">
                {late} late
              </span>
            )}
          </span>
          {!isSmall && (
            <span className="block text-console-muted text-xs tabular-nums">
              {formatTakaRounded(valueBdt)}
            </span>
          )}
          {!isSmall && key !== "delivered" && (
            <ChevronRight
              size={14}
              aria-hidden="true"
              className="absolute inset-y-0 -right-4 my-auto text-console-muted"
            />
          )}
        </button>
      );
    })}
  </div>
);

export const StageDot = ({ stage }: { stage: BoardStage }) => (
  <span
    aria-hidden="true"
    className="inline-block size-2.5 shrink-0 rounded-full"
    style={{ background: STAGE_COLORS[stage] }}
  />
);

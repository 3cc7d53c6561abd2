/*
 * Draws the row of tabs for choosing a stage on the order board, with the number of orders in
 * each. The parent owns the selected stage and the sums; a click only reports the new stage
 * through `onChange`. TABS sets the order on screen and also yields the exported list of stages.
 * One colour table serves both the selected tab and the dot.
 */
import { formatTakaRounded } from "../../../lib/money";
import { sumOf } from "../../../lib/numbers";
import type { OrderPhase } from "../../../order/status";
import type { StageSum } from "../../../staff/orders/order-list";
import { ORDER_STAGES } from "../../../staff/orders/stages";
import { moveTabFocus } from "../../../widgets/tab-focus";

export type BoardStage = OrderPhase | "all";

/**
 * The Record type demands a colour for each stage, so a new order phase doesn't compile until it
 * has one here.
 */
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

/**
 * "all" is a choice on the board and not a phase of an order, so it is added here instead of in
 * ORDER_STAGES.
 */
const TABS: { key: BoardStage; label: string }[] = [
  ...ORDER_STAGES,
  { key: "all", label: "All orders" },
];

export const BOARD_STAGES = TABS.map(({ key }) => key);

/** Nothing waits at these stages. */
const ENDS: readonly BoardStage[] = ["done", "closed", "all"];

type StageTabsProps = {
  value: BoardStage;
  onChange: (stage: BoardStage) => void;
  /** A stage without sums is still being counted. */
  summary: Record<OrderPhase, StageSum | undefined>;
};

/**
 * Gives undefined until each stage has its sums, since a partial total would look like a final
 * one. Waiting orders are included: stages with 3 + 1 and 2 + 0 make 6, though their own tabs show
 * 3 and 2.
 */
const countAll = (summary: StageTabsProps["summary"]): number | undefined => {
  const sums = Object.values(summary).filter((sum) => sum !== undefined);
  return sums.length === ORDER_STAGES.length
    ? sumOf(sums, ({ count, waiting }) => count + waiting)
    : undefined;
};

/** Stages of an order in one line, with the number of orders in each. */
export const StageTabs = ({ value, onChange, summary }: StageTabsProps) => (
  <div
    role="tablist"
    aria-label="Order stages"
    onKeyDown={moveTabFocus}
    className="zm-admin-scroll -mx-1 flex gap-2 overflow-x-auto p-1"
  >
    {TABS.map(({ key, label }) => {
      // `count` has no default on purpose: undefined shows as "–" while counting goes on, and a
      // real 0 shows as 0. The other two can start at 0, as a late badge needs more than that.
      const {
        count,
        late = 0,
        valueBdt = 0,
      } = key === "all" ? { count: countAll(summary) } : (summary[key] ?? {});
      const isOpenStage = !ENDS.includes(key);
      // Only the selected tab can be reached with the Tab key. Moving between tabs by keyboard is
      // left to moveTabFocus on the surrounding list.
      const selected = key === value;
      return (
        <button
          key={key}
          type="button"
          role="tab"
          aria-selected={selected}
          tabIndex={selected ? 0 : -1}
          title={isOpenStage ? formatTakaRounded(valueBdt) : undefined}
          onClick={() => onChange(key)}
          className={`flex h-11 shrink-0 lg:h-9 items-center gap-2 whitespace-nowrap rounded-card border bg-white px-3 font-semibold text-xs hover:bg-[#F9FAFB] ${isOpenStage ? "grow" : ""} ${selected ? "ring-2" : "border-line"}`}
          style={
            selected
              ? ({ borderColor: STAGE_COLORS[key], "--tw-ring-color": STAGE_COLORS[key] } as object)
              : {}
          }
        >
          <StageDot stage={key} />
          {label}
          <b className="text-base text-console-heading tabular-nums">{count ?? "–"}</b>
          {isOpenStage && late > 0 && (
            <span className="rounded-full bg-[#FEE2E2] px-2 font-bold text-[#991B1B] text-[11px]">
              {late} late
            </span>
          )}
        </button>
      );
    })}
  </div>
);

/**
 * Conveys the stage by colour alone and is hidden from screen readers, so the stage's name has to
 * stand next to it as text.
 */
export const StageDot = ({ stage }: { stage: BoardStage }) => (
  <span
    aria-hidden="true"
    className="inline-block size-2.5 shrink-0 rounded-full"
    style={{ background: STAGE_COLORS[stage] }}
  />
);

/*
 * Shows a hint about the customer's rank above two rings, one for orders and one for spending. The
 * shares and totals come ready in the standing; this code only picks the goal texts and the color.
 * Without a next rank, both goals say that the top is reached.
 */
import type { ReactNode } from "react";
import { useLang } from "../base/lang";
import { formatTakaRounded } from "../lib/money";
import { type MemberStanding, memberRankHint } from "./member-rank";

type GoalProps = {
  title: string;
  goal: string;
  progress: number;
  color: string;
  children: ReactNode;
};

const Goal = ({ title, goal, progress, color, children }: GoalProps) => (
  <div className="flex items-center gap-2">
    <ProgressRing value={progress} color={color}>
      {children}
    </ProgressRing>
    <span className="text-muted text-xs">
      <b className="block text-ink">{title}</b> {goal}
    </span>
  </div>
);

/** The customer's progress to the next rank. */
export function MemberProgress({ standing }: { standing: MemberStanding }) {
  const { bn, t } = useLang();
  const { rank, next, orders, spendBdt, ordersProgress, spendProgress } = standing;
  // The rings take the color of the rank being worked towards, or of the current one at the top.
  const color = (next ?? rank).color;

  // Ignores the minimum when there is no next rank, so the zeros that callers pass in that case
  // never show.
  const goalOf = (minimum: string | number) =>
    next
      ? t(`${minimum} for ${next.label}`, `${next.label}: ${minimum}`)
      : t("Top rank", "সর্বোচ্চ র‍্যাঙ্ক");
  // A next rank with a minimum of 0 asks for no spending. Without a next rank the comparison is
  // false, and the text becomes "Top rank".
  const spendGoal =
    next?.minSpendBdt === 0
      ? t("Orders only", "শুধু অর্ডার")
      : goalOf(formatTakaRounded(next?.minSpendBdt ?? 0));

  // Spending is rounded down to whole thousands to fit into the ring: 12,999 shows as 12k, while
  // 999 stays 999.
  return (
    <>
      <p className="mt-1 text-sm">{memberRankHint(standing, bn)}</p>
      <div className="mt-3 grid grid-cols-2 gap-2">
        <Goal
          title={t("Orders", "অর্ডার")}
          goal={goalOf(next?.minOrders ?? 0)}
          progress={ordersProgress}
          color={color}
        >
          {orders}
        </Goal>
        <Goal
          title={t("Spent (৳)", "খরচ (৳)")}
          goal={spendGoal}
          progress={spendProgress}
          color={color}
        >
          {spendBdt >= 1_000 ? `${Math.floor(spendBdt / 1_000)}k` : spendBdt}
        </Goal>
      </div>
    </>
  );
}

type ProgressRingProps = {
  /** From 0 to 1. */
  value: number;
  color: string;
  children: ReactNode;
};

/** A progress ring around its content. It fills clockwise from the top. */
function ProgressRing({ value, color, children }: ProgressRingProps) {
  // Shared by the grey track and the colored arc, so that they lie exactly on each other.
  const circle = { cx: 30, cy: 30, r: 24, fill: "none", strokeWidth: 6 };
  // An empty ring still shows its starting point.
  const drawn = Math.min(1, Math.max(0.02, value));
  // A path length of 1 makes the dash equal to the share: 0.25 draws a quarter. Values above 1
  // draw a full ring. SVG circles start at the right, hence the quarter turn back.
  return (
    <span className="relative flex size-[60px] shrink-0 items-center justify-center">
      <svg viewBox="0 0 60 60" aria-hidden="true" className="absolute inset-0 -rotate-90">
        <circle {...circle} stroke="#E5E7EB" />
        <circle
          {...circle}
          stroke={color}
          strokeLinecap="round"
          pathLength={1}
          strokeDasharray={`${drawn} 1`}
        />
      </svg>
      <span className="relative font-bold text-sm tabular-nums">{children}</span>
    </span>
  );
}

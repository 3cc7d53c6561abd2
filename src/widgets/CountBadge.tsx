type CountBadgeProps = { count: number | undefined; tone?: "red" | "black" };

/** A small count on the corner of an icon; hidden when 0. The icon's box must be `relative`. */
export const CountBadge = ({ count = 0, tone = "red" }: CountBadgeProps) =>
  count > 0 && (
    <span
      className={`absolute -top-2 left-3 min-w-4 whitespace-nowrap rounded-full px-1 text-center font-bold text-white text-xs tabular-nums ring-2 ring-white ${tone === "red" ? "bg-live" : "bg-ink"}`}
    >
      {count > 99 ? "99+" : count}
    </span>
  );

/*
 * Shows the top of the dashboard: greeting, what waits, two clocks, the exchange rate, search and
 * shortcuts. Its figures come in as props, and the search text stays in the form until it is
 * submitted, when it travels on in the address of the search page. `mayOpen` decides on both the
 * search form and the shortcuts, and their row hides itself when nothing is left in it.
 */
import { Search } from "lucide-react";
import type { FormEvent, ReactNode } from "react";
import { Link, useNavigate } from "react-router";
import { consolePaths } from "../../../base/paths";
import { counted } from "../../../lib/words";
import type { StaffDesk } from "../../desks";
import { formatTimeIn, greetingForTokyoHour } from "./dashboard-time";
import type { WaitingQueues } from "./queue-tiles";

/**
 * Each is shown only if `mayOpen` accepts its path. The filled button style goes to the quotation
 * link by comparing paths, not by position, so the order here can change freely.
 */
const LINKS = [
  { to: consolePaths.quotations, label: "New quotation" },
  { to: consolePaths.newChatOrder, label: "Order from chat" },
  { to: consolePaths.coupons, label: "Coupon" },
];

const Chip = ({ children }: { children: ReactNode }) => (
  <span className="rounded-full border border-white/15 px-3 py-1 text-xs tabular-nums">
    {children}
  </span>
);

type HeadPanelProps = {
  adminName: string;
  desk: StaffDesk;
  /** Number of tasks with a deadline. */
  due: number;
  /**
   * While its `isCounting` is true the totals may still grow, so zero items doesn't yet mean that
   * the queues are clear.
   */
  waiting: WaitingQueues;
  /** Taka per Yen. */
  rate: number;
  /**
   * The clocks and the greeting move on only when the parent passes a newer value; no timer runs
   * here.
   */
  now: number;
  mayOpen: (path: string) => boolean;
};

/**
 * The waiting text has four cases. With 5 items in 3 queues it names both numbers, and adds “so
 * far” while counting goes on. With 0 items it says that counting goes on, or, once that is over,
 * that all queues are clear. The part about deadlines is independent and can stand before any of
 * them. The desk's label is left out for the desk with key “all”. The rate is per single Yen, so
 * 0.78 is shown as 78.00 for ¥100.
 */
export function HeadPanel(props: HeadPanelProps) {
  const { adminName, desk, due, waiting, rate, now, mayOpen } = props;
  const navigate = useNavigate();

  function search(event: FormEvent<HTMLFormElement>) {
    // Otherwise the browser would submit the form itself and reload the page.
    event.preventDefault();
    // The input keeps its own text, so it is read from the form by its name `q`; renaming the
    // input would break this. `String` is there because `get` may also return a file or null by
    // its type.
    const text = String(new FormData(event.currentTarget).get("q")).trim();
    // Fewer than two characters after trimming do nothing. Encoding keeps signs such as `#` and
    // `&` inside the query: “#12” becomes `%2312` instead of starting a fragment.
    if (text.length >= 2) navigate(`${consolePaths.search}?q=${encodeURIComponent(text)}`);
  }

  return (
    <header className="rounded-2xl border border-white/10 bg-white/5">
      <div className="flex items-center justify-between gap-4 border-white/10 border-b px-4 py-2 text-white/60 text-xs max-sm:hidden">
        <span aria-hidden="true" className="flex w-12 gap-1.5">
          <i className="size-2.5 rounded-full bg-[#F87171]" />
          <i className="size-2.5 rounded-full bg-[#FBBF24]" />
          <i className="size-2.5 rounded-full bg-[#4ADE80]" />
        </span>
        <span className="font-semibold">Zemora Control Center</span>
        <span className="flex w-12 items-center justify-end gap-1.5">
          <i aria-hidden="true" className="size-2 rounded-full bg-[#4ADE80]" />
          Live
        </span>
      </div>
      <div className="grid gap-3 p-4 md:gap-4 md:p-6">
        <div className="flex flex-wrap items-start justify-between gap-3">
          <div className="min-w-0">
            <h1 className="text-lg md:text-xl">
              {greetingForTokyoHour(now)}, {adminName}
            </h1>
            {desk.key !== "all" && (
              <p
                className="mt-2 inline-block rounded-full px-3 py-1 font-semibold text-console text-xs"
                style={{ background: desk.color }}
              >
                {desk.label} — to do now
              </p>
            )}
            <p className="mt-1 text-sm text-white/70">
              {due > 0 && `${counted(due, "thing")} with a deadline · `}
              {waiting.items > 0
                ? `${counted(waiting.items, "item")} waiting in ${counted(waiting.queues, "queue")}${waiting.isCounting ? " so far" : ""}.`
                : waiting.isCounting
                  ? "Counting what waits…"
                  : "All queues are clear."}
            </p>
          </div>
          <div className="flex flex-wrap gap-2">
            <Chip>Tokyo {formatTimeIn("Asia/Tokyo", now)}</Chip>
            <Chip>Dhaka {formatTimeIn("Asia/Dhaka", now)}</Chip>
            <Chip>৳{(rate * 100).toFixed(2)} / ¥100</Chip>
          </div>
        </div>
        <div className="flex flex-wrap gap-2 empty:hidden">
          {mayOpen(consolePaths.search) && (
            <form onSubmit={search} className="relative min-w-0 grow basis-72 max-sm:hidden">
              <Search
                size={16}
                aria-hidden="true"
                className="pointer-events-none absolute inset-y-0 left-3 my-auto text-white/60"
              />
              <input
                type="search"
                name="q"
                aria-label="Search everything"
                placeholder="Find a customer, phone, order #, TrxID, ZQ- number…"
                className="min-h-11 w-full text-ellipsis rounded-card border border-white/15 bg-white/8 pr-3 pl-9 text-sm placeholder:text-white/60"
              />
            </form>
          )}
          {LINKS.filter(({ to }) => mayOpen(to)).map(({ to, label }) => (
            <Link
              key={to}
              to={to}
              className={`inline-flex min-h-11 items-center rounded-card px-4 font-semibold text-sm max-sm:px-2.5 max-sm:text-xs ${to === consolePaths.quotations ? "bg-shop text-shop-on hover:bg-shop-hover" : "border border-white/15 hover:bg-console-hover"}`}
            >
              {label}
            </Link>
          ))}
        </div>
      </div>
    </header>
  );
}

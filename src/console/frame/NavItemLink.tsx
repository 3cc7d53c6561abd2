/*
 * Draws one row of the sidebar menu, in full or as an icon only. The full row shows the label and
 * a numbered badge; the rail reduces the count to a coloured dot and moves the words into the
 * accessible name and tooltip.
 */
import { Link } from "react-router";
import { isUrgentBadge, type PageBadge } from "../counts";
import type { NavRow } from "../pages";
import { NavBadge } from "./NavBadge";

/** Brighter icon colours for the dark background. */
const DARK_TINTS: Record<string, string> = {
  "#0E5C52": "#34D3B4",
  "#128C4A": "#4ADE80",
  "#16A34A": "#4ADE80",
  "#22C55E": "#4ADE80",
  "#2563EB": "#60A5FA",
  "#3B82F6": "#60A5FA",
  "#B45309": "#FBBF24",
  "#F5B400": "#FBBF24",
  "#D6001C": "#F87171",
  "#D93B3B": "#F87171",
  "#DC2626": "#F87171",
  "#EF4444": "#F87171",
};

/**
 * Upper case is needed to match the table's keys: "#2563eb" finds "#60A5FA". A colour not listed
 * is used unchanged, and undefined stays undefined.
 */
const tintOf = (color: string | undefined) => color && (DARK_TINTS[color.toUpperCase()] ?? color);

const dotClass = (badge: PageBadge) => (isUrgentBadge(badge) ? "bg-auction" : "bg-shop");

type NavItemLinkProps = {
  row: NavRow;
  count: number;
  active: boolean;
  /** Shows only the icon. */
  rail: boolean;
  onOpen?: () => void;
};

export function NavItemLink({ row, count, active, rail, onOpen }: NavItemLinkProps) {
  const { path, label, icon: Icon, color, badge } = row;
  // Used in the rail only, where the dot cannot tell the number: label "Orders" with 3 waiting
  // gives "Orders (3)", with 0 just "Orders".
  const name = count > 0 ? `${label} (${count})` : label;
  return (
    <Link
      to={path}
      onClick={onOpen}
      aria-current={active ? "page" : undefined}
      aria-label={rail ? name : undefined}
      title={rail ? name : undefined}
      className={`relative flex min-h-9 items-center gap-3 rounded-card px-3 py-1.5 pointer-coarse:min-h-11 ${rail ? "justify-center" : ""} ${active ? "bg-white/12 font-semibold text-white" : "text-white/75 hover:bg-console-hover hover:text-white"}`}
    >
      <Icon size={18} aria-hidden="true" className="shrink-0" style={{ color: tintOf(color) }} />
      {rail && count > 0 && (
        <span className={`absolute top-1 right-3 size-2 rounded-full ${dotClass(badge)}`} />
      )}
      {!rail && (
        <>
          <span className="min-w-0 grow">{label}</span>
          <NavBadge count={count} badge={badge} />
        </>
      )}
    </Link>
  );
}

/*
 * Looks the kind up in two tables: the shared badges give the colours and a default text, and the
 * local labels replace that text for some kinds.
 */
import { useLang } from "../../base/lang";
import { SERVICE_BADGES } from "../../base/tokens";
import { ownValue } from "../../lib/records";

/**
 * Used for kinds without a badge, which get no inline colours.
 */
const GREY = "bg-image-surface text-muted";

/** A small coloured label with the kind of order. */
export function TrackedOrderKind({ kind }: { kind: string }) {
  const { t } = useLang();
  const badge = ownValue(SERVICE_BADGES, kind);
  // Checked before the badge's own label. A kind found in neither table reads "Order".
  const labels: Record<string, string> = {
    proxy: t("From Japan", "জাপান থেকে"),
    request: t("Price request", "দামের রিকোয়েস্ট"),
  };
  return (
    <span
      style={badge && { color: badge.text, background: badge.bg }}
      className={`rounded-full px-2.5 py-1 font-semibold text-xs ${badge ? "" : GREY}`}
    >
      {ownValue(labels, kind) ?? badge?.label ?? t("Order", "অর্ডার")}
    </span>
  );
}

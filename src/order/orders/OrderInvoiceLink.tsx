/*
 * Links a checkout to its invoice, which is addressed by the id of the group's first order. A
 * group without orders shows nothing.
 */
import { FileText } from "lucide-react";
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { accountPaths } from "../../base/paths";
import type { ShopOrderGroup } from "../order-group";

type OrderInvoiceLinkProps = { group: ShopOrderGroup; className?: string };

/**
 * A given `className` replaces the default classes as a whole, the minimum height included.
 */
export function OrderInvoiceLink({
  group: { orders },
  className = "inline-flex min-h-11 items-center gap-1.5 text-sm underline hover:no-underline",
}: OrderInvoiceLinkProps) {
  const { t } = useLang();
  const [first] = orders;
  if (!first) return null;
  return (
    <Link to={accountPaths.invoice(first.id)} className={className}>
      <FileText size={16} aria-hidden="true" />
      {t("Invoice", "ইনভয়েস")}
    </Link>
  );
}

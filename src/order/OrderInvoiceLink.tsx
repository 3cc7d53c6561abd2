/*
 * Links a group of orders to the invoice of its first order, with a path built from the order
 * itself.
 */
import { FileText } from "lucide-react";
import { Link } from "react-router";
import { useLang } from "../base/lang";
import type { ShopOrderGroup } from "./order-group";
import { orderInvoicePath } from "./order-path";

type OrderInvoiceLinkProps = { group: ShopOrderGroup; className?: string };

export function OrderInvoiceLink({
  group: { orders },
  className = "inline-flex min-h-11 items-center gap-1.5 text-sm underline hover:no-underline",
}: OrderInvoiceLinkProps) {
  const { t } = useLang();
  const [first] = orders;
  // An empty group has no order to build a path from, so no link appears.
  if (!first) return null;
  return (
    <Link to={orderInvoicePath(first)} className={className}>
      <FileText size={16} aria-hidden="true" />
      {t("Invoice", "ইনভয়েস")}
    </Link>
  );
}

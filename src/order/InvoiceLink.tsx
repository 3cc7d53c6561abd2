/*
 * Links to the invoice page of an order, either by its ID or for a group of orders through its
 * first order.
 */
import { FileText } from "lucide-react";
import { Link } from "react-router";
import { useLang } from "../base/lang";
import { accountPaths } from "../base/paths";
import type { ShopOrderGroup } from "./order-group";

const LOOK = "inline-flex min-h-11 items-center gap-1.5 text-sm underline hover:no-underline";

type InvoiceLinkProps = { orderId: string; className?: string };

export function InvoiceLink({ orderId, className = LOOK }: InvoiceLinkProps) {
  const { t } = useLang();
  return (
    <Link to={accountPaths.invoice(orderId)} className={className}>
      <FileText size={16} aria-hidden="true" />
      {t("Invoice", "ইনভয়েস")}
    </Link>
  );
}

type OrderInvoiceLinkProps = { group: ShopOrderGroup; className?: string };

/**
 * A group without orders renders nothing. An undefined className passed on here still gets LOOK,
 * since a default applies to undefined.
 */
export const OrderInvoiceLink = ({
  group: {
    orders: [first],
  },
  className,
}: OrderInvoiceLinkProps) => first && <InvoiceLink orderId={first.id} className={className} />;

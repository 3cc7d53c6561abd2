/*
 * Prints a request's marketplace and quantity on one line; without a marketplace the separator dot
 * goes too, leaving the quantity.
 */
import { useLang } from "../../base/lang";
import type { ProxyRequest } from "../request";

/** Such as "Mercari · Quantity: 2". */
export function RequestOrigin({ request: { marketplace, quantity } }: { request: ProxyRequest }) {
  const { t } = useLang();
  return (
    <p className="text-muted">
      {marketplace && `${marketplace} · `}
      {t("Quantity", "পরিমাণ")}: {quantity}
    </p>
  );
}

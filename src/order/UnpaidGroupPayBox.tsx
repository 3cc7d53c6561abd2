/*
 * Gathers the ways to pay for what is still open in a checkout. The unpaid orders are split into
 * those held for customs, those payable now and those paid in cash on delivery, and each part gets
 * its own box. A WhatsApp link with the order's reference and total already in the message follows
 * while anything is unpaid. With nothing to show, the wrapper hides itself by its empty style.
 */
import { Banknote } from "lucide-react";
import { useLang } from "../app/lang";
import { formatTaka } from "../lib/money";
import { whatsappLink } from "../lib/phone";
import type { ShopOrderGroup } from "../shop/order-group";
import { ExternalLink } from "../widgets/ExternalLink";
import { CustomsHoldNote } from "./CustomsHoldNote";
import { dueOf } from "./order-money";
import { PayReportBox } from "./PayReportBox";
import { isPaymentReported, payReportFor, splitUnpaidOrders } from "./payable-orders";
import { SUPPORT_WHATSAPP_BD } from "./support-numbers";
import { WalletPayBox } from "./WalletPayBox";

/** How to pay for what is unpaid in a checkout; nothing once all is paid. */
export function UnpaidGroupPayBox({ group }: { group: ShopOrderGroup }) {
  const { t } = useLang();
  // Held orders get only the customs note, so their cost isn't part of the amounts asked for
  // below.
  const { held, payable, cod } = splitUnpaidOrders(group.orders);
  // One reported payment takes the wallet away from all payable orders, so the customer isn't led
  // to pay twice. With two payable orders and one reported, the wallet box gets no IDs while the
  // report box still gets both orders.
  const fromWallet = payable.some(isPaymentReported) ? [] : payable;
  // May come back without a usable link, so the result is checked before the link is rendered.
  const whatsApp = whatsappLink(
    SUPPORT_WHATSAPP_BD,
    `Hi Zemora, about my order ${group.ref} (${formatTaka(group.totalBdt)}).`,
  );
  return (
    <div className="grid max-w-2xl grid-cols-1 gap-3 empty:hidden">
      {held.length > 0 && <CustomsHoldNote count={held.length} />}
      {/* Always here, so that what it says of a payment outlives the payment. */}
      <WalletPayBox orderIds={fromWallet.map(({ id }) => id)} dueBdt={dueOf(fromWallet)} />
      {payable.length > 0 && <PayReportBox {...payReportFor(payable)} />}
      {cod.length > 0 && (
        <p className="flex gap-3 rounded-card border border-shop-line bg-shop-tint p-4 text-sm">
          <Banknote aria-hidden="true" className="shrink-0 text-shop-ink" />
          <span>
            <b>{t("Cash on Delivery", "ক্যাশ অন ডেলিভারি")}</b> —{" "}
            {t(
              `Zemora will call you to confirm. Pay the courier ${formatTaka(dueOf(cod))} in cash when it arrives.`,
              `কনফার্ম করতে Zemora আপনাকে ফোন করবে। পণ্য হাতে পেলে কুরিয়ারকে নগদ ${formatTaka(dueOf(cod))} দিন।`,
            )}
          </span>
        </p>
      )}
      {group.unpaid.length > 0 && whatsApp && (
        <ExternalLink
          href={whatsApp}
          className="inline-flex min-h-11 items-center justify-self-start text-sm underline hover:no-underline"
        >
          {t("Questions? Message us on WhatsApp", "প্রশ্ন আছে? WhatsApp-এ মেসেজ করুন")}
        </ExternalLink>
      )}
    </div>
  );
}

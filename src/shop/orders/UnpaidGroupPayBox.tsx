/*
 * Splits the orders of a checkout by how they can be paid, and stacks one block for each way that
 * applies: a customs note, the wallet, payments to report, cash for the courier. The amounts come
 * from the shared order helpers, and the blocks are independent of each other, so several can show
 * at once.
 */
import { Banknote } from "lucide-react";
import { WalletPayBox } from "../../account/WalletPayBox";
import { useLang } from "../../base/lang";
import { formatTaka } from "../../lib/money";
import { whatsappLink } from "../../lib/phone";
import type { ShopOrderGroup } from "../../order/order-group";
import { dueOf } from "../../order/order-money";
import { canPayFromWallet, paymentsFor, splitUnpaidOrders } from "../../order/payable-orders";
import { PayReportBox } from "../../order/paying/PayReportBox";
import { CustomsHoldNote } from "../../order/progress/CustomsHoldNote";
import { SUPPORT_WHATSAPP_BD } from "../../order/support-numbers";
import { ExternalLink } from "../../widgets/ExternalLink";
import { Notice } from "../../widgets/Notice";

/** The payment options for the unpaid orders of a checkout; nothing when all are paid. */
export function UnpaidGroupPayBox({ group }: { group: ShopOrderGroup }) {
  const { t } = useLang();
  const { held, payable, cod, begun } = splitUnpaidOrders(group.orders);
  // All or nothing: a single order that can't be paid from the wallet empties the list, as when
  // one of two has already been reported. With no payable orders, `every` is true and the list is
  // empty anyway.
  const fromWallet = payable.every(canPayFromWallet) ? payable : [];
  // The link below also depends on this value, so without a usable number it is left out.
  const whatsApp = whatsappLink(
    SUPPORT_WHATSAPP_BD,
    `Hi Zemora, about my order ${group.ref} (${formatTaka(group.totalBdt)}).`,
  );
  // The grid hides itself when its blocks render nothing, so a paid checkout leaves no gap.
  // Payments for `payable` and `begun` are built by separate calls, so a rest after an advance
  // isn't merged with a first payment.
  return (
    <div className="grid max-w-2xl grid-cols-1 gap-3 empty:hidden">
      {held.length > 0 && <CustomsHoldNote count={held.length} />}
      {/* Always rendered, so that its success message stays after the payment. */}
      <WalletPayBox orders={fromWallet} />
      {[...paymentsFor(payable), ...paymentsFor(begun)].map((payment) => (
        <PayReportBox key={payment.orderIds[0]} {...payment} />
      ))}
      {cod.length > 0 && (
        <Notice tone="warning" Icon={Banknote}>
          <b>{t("Cash on Delivery", "ক্যাশ অন ডেলিভারি")}</b> —{" "}
          {t(
            `Zemora will call you to confirm. Pay the courier ${formatTaka(dueOf(cod))} in cash when it arrives.`,
            `কনফার্ম করতে Zemora আপনাকে ফোন করবে। পণ্য হাতে পেলে কুরিয়ারকে ক্যাশে ${formatTaka(dueOf(cod))} দিন।`,
          )}
        </Notice>
      )}
      {(begun.length > 0 || group.unpaid.length > 0) && whatsApp && (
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

/*
 * Renders the state of a reported payment: a line with the transaction ID and the rounded sum,
 * then one of three messages. `isFound` is tested first, so `isNew` matters only while the money
 * has not arrived. The component keeps no state of its own; its button hands control back to the
 * parent through `onChange`.
 */
import { useLang } from "../../base/lang";
import { formatTakaRounded } from "../../lib/money";
import { buttonClass } from "../../widgets/button-class";
import { Notice } from "../../widgets/Notice";

type PaymentBeingCheckedProps = {
  trxId: string;
  amountBdt: number;
  /** The money has arrived, and staff check the sum. */
  isFound: boolean;
  /** Reported a moment ago. */
  isNew: boolean;
  /**
   * Called by the button, which disappears once `isFound` is true, so a payment that has arrived
   * cannot be changed from here.
   */
  onChange: () => void;
};

/**
 * Shows the reported payment that Zemora is checking. It can be corrected until its money
 * arrives.
 */
export function PaymentBeingChecked(props: PaymentBeingCheckedProps) {
  const { trxId, amountBdt, isFound, isNew, onChange } = props;
  const { t } = useLang();
  // Formatted once, since the English and the Bengali heading both contain it.
  const sum = formatTakaRounded(amountBdt);
  return (
    <>
      <p className="font-bold font-display text-lg tabular-nums wrap-anywhere">
        {t(`We are checking ${trxId}, ${sum}`, `${trxId} যাচাই করছি (${sum})`)}
      </p>
      <Notice tone="success" role="status" className="mt-2">
        {isFound
          ? t(
              "We found your payment ✅ A Zemora team member checks the amount and confirms your order in a few minutes.",
              "আপনার পেমেন্ট পেয়েছি ✅ Zemora টিম টাকার হিসাব মিলিয়ে কয়েক মিনিটের মধ্যে অর্ডার কনফার্ম করবে।",
            )
          : isNew
            ? t(
                "Thank you! Zemora confirms it as soon as the payment arrives and a team member checks it (usually within minutes).",
                "ধন্যবাদ! টাকা পৌঁছালে আমাদের টিম মিলিয়ে দেখে কনফার্ম করবে (সাধারণত কয়েক মিনিটেই)।",
              )
            : t("Zemora confirms it as soon as it arrives.", "টাকা পৌঁছালেই Zemora কনফার্ম করবে।")}
      </Notice>
      {!isFound && (
        <button type="button" onClick={onChange} className={`mt-3 ${buttonClass("plain")}`}>
          {t("Change transaction ID", "ট্রানজেকশন আইডি বদলান")}
        </button>
      )}
    </>
  );
}

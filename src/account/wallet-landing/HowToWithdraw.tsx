/*
 * Explains withdrawing in two parts: a row of chips for the payout methods, then three numbered
 * steps. The chips come from the shared WITHDRAW_METHODS list and the minimum sum from AMOUNTS,
 * while the step texts are written here in both languages.
 */
import { useLang } from "../../base/lang";
import { WITHDRAW_METHODS } from "../../order/payment-methods";
import { Band } from "../../widgets/Band";
import { NumberedSteps } from "../../widgets/NumberedSteps";
import { AMOUNTS } from "./amounts";

export function HowToWithdraw() {
  const { t, say } = useLang();
  const { minWithdrawal } = AMOUNTS;
  // Built while rendering, because t picks the text for the current language. The first step also
  // names the payout methods in prose, so a change to WITHDRAW_METHODS needs the same change in
  // both of its texts.
  const steps = [
    {
      title: t("Ask in your wallet", "Wallet-এ অনুরোধ করুন"),
      text: t(
        `Pick bKash, Nagad, Rocket or bank, type the number and the amount (from ${minWithdrawal}).`,
        `বিকাশ, নগদ, রকেট বা ব্যাংক বেছে নিন, নম্বর ও টাকা লিখুন (${minWithdrawal} থেকে)।`,
      ),
    },
    {
      title: t("Zemora sends it", "Zemora পাঠায়"),
      text: t(
        "Within 1–2 working days, no Zemora fee. You can cancel until it is sent.",
        "১–২ কর্মদিবসে, Zemora কোনো চার্জ নেয় না। পাঠানোর আগে বাতিল করা যায়।",
      ),
    },
    {
      title: t("You get the TrxID", "TrxID পাবেন"),
      text: t(
        "A notification and the transaction ID show in your wallet.",
        "নোটিফিকেশন আর ট্রানজেকশন আইডি Wallet-এ দেখাবে।",
      ),
    },
  ];
  // A method's label holds its translations in one value, so say resolves it, where t takes the
  // two strings separately.
  return (
    <Band title={t("Withdraw Zem Money", "Zem Money তুলুন")}>
      <ul
        aria-label={t("Where you can withdraw", "কোথায় তুলতে পারবেন")}
        className="mt-3 flex flex-wrap gap-2"
      >
        {WITHDRAW_METHODS.map(({ key, label }) => (
          <li
            key={key}
            className="rounded-full border border-wallet-line bg-wallet-soft px-3 py-1 font-semibold text-sm"
          >
            {say(label)}
          </li>
        ))}
      </ul>
      <NumberedSteps steps={steps} className="mt-5 md:grid-cols-3" />
    </Band>
  );
}

import { useLang } from "../../base/lang";
import { WITHDRAW_METHODS } from "../../order/payment-methods";
import { AMOUNTS } from "./amounts";
import { Band } from "./Band";

export function HowToWithdraw() {
  const { t, say } = useLang();
  const { minWithdrawal } = AMOUNTS;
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
  return (
    <Band look="white">
      <h2 className="text-xl md:text-2xl">{t("Withdraw Zem Money", "Zem Money তুলুন")}</h2>
      <ul
        aria-label={t("Where you can withdraw", "কোথায় তুলতে পারবেন")}
        className="mt-5 flex flex-wrap gap-2"
      >
        {WITHDRAW_METHODS.map(({ key, label }) => (
          <li
            key={key}
            className="rounded-full border-2 border-wallet-ink bg-wallet px-4 py-1.5 font-semibold"
          >
            {say(label)}
          </li>
        ))}
      </ul>
      <ol className="mt-8 grid gap-6 md:grid-cols-3">
        {steps.map(({ title, text }, at) => (
          <li key={title} className="flex gap-4">
            <span
              aria-hidden="true"
              className="flex size-10 shrink-0 items-center justify-center rounded-full bg-wallet-ink font-bold text-white"
            >
              {at + 1}
            </span>
            <div>
              <h3 className="text-lg">{title}</h3>
              <p className="mt-1 text-muted">{text}</p>
            </div>
          </li>
        ))}
      </ol>
    </Band>
  );
}

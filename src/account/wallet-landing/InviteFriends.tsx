/*
 * Presents the referral offer as a headline, a paragraph and three steps with icons. The inviter's
 * reward and the friend's welcome credit come from AMOUNTS and go into the English and Bengali
 * texts alike, so the sums agree wherever they appear.
 */
import { Banknote, PackageCheck, UserPlus } from "lucide-react";
import { useLang } from "../../base/lang";
import { Band } from "../../widgets/Band";
import { AMOUNTS } from "./amounts";

export function InviteFriends() {
  const { t } = useLang();
  const { referralReward, welcomeCredit } = AMOUNTS;
  // In order of events: the reward comes last because it depends on the friend's first delivered
  // order, not on the sign-up. The capital in Icon lets JSX render the destructured value as a
  // component.
  const steps = [
    {
      Icon: UserPlus,
      text: t("Friend signs up with your code", "বন্ধু আপনার কোড দিয়ে যোগ দেন"),
    },
    {
      Icon: PackageCheck,
      text: t("Their first order is delivered", "তাঁর প্রথম অর্ডার ডেলিভারি হয়"),
    },
    {
      Icon: Banknote,
      text: t(`${referralReward} → your Zem Money`, `${referralReward} → আপনার Zem Money`),
    },
  ];
  // A step's translated text is also its React key, so no two steps may read the same in either
  // language.
  return (
    <Band
      title={t(
        `Invite a friend. Earn ${referralReward} real money.`,
        `বন্ধুকে আমন্ত্রণ দিন। ${referralReward} আসল টাকা আয়।`,
      )}
    >
      <p className="mt-2 max-w-2xl text-muted">
        {t(
          `Share your code from your wallet. Your friend gets ${welcomeCredit} Zem Lite. When their first order is delivered, ${referralReward} lands in your Zem Money — withdraw it to bKash if you like.`,
          `Wallet থেকে আপনার কোড শেয়ার করুন। বন্ধু পাবেন ${welcomeCredit} Zem Lite। তাঁর প্রথম অর্ডার ডেলিভারি হলে ${referralReward} আসবে আপনার Zem Money-তে — চাইলে বিকাশে তুলুন।`,
        )}
      </p>
      <ol className="mt-5 grid gap-4 md:grid-cols-3">
        {steps.map(({ Icon, text }) => (
          <li
            key={text}
            className="flex items-center gap-4 rounded-card border border-line bg-white p-4 font-semibold"
          >
            <Icon aria-hidden="true" className="shrink-0 text-muted" />
            {text}
          </li>
        ))}
      </ol>
    </Band>
  );
}

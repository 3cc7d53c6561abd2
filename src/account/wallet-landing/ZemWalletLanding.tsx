import { ListChecks, ShieldCheck, Undo2, Wallet } from "lucide-react";
import { Link } from "react-router";
import { GetAppBlock } from "../../banners/GetAppBlock";
import { useLang } from "../../base/lang";
import { shopPaths, sitePaths } from "../../base/paths";
import { SeoHead } from "../../base/SeoHead";
import { PageFrame } from "../../frame/PageFrame";
import { Band, LOUD, Shout } from "./Band";
import { HowToWithdraw } from "./HowToWithdraw";
import { InviteFriends } from "./InviteFriends";
import { PointsRates } from "./PointsRates";
import { WALLET_FAQ } from "./questions";
import { TwoPockets } from "./TwoPockets";
import { LIGHT_BUTTON, WalletAction } from "./WalletAction";
import { WalletOpening } from "./WalletOpening";

/** The public page that explains Zem Wallet. */
export function ZemWalletLanding() {
  return (
    <PageFrame>
      <SeoHead
        title="Zem Wallet — refunds, earnings and points in one wallet | Zemora"
        description="Zem Wallet keeps your Zemora money: Zem Money you can withdraw to bKash, Nagad, Rocket or bank, and Zem Lite points — 1% back on every delivered order."
        canonical={sitePaths.walletLanding}
      />
      <WalletOpening />
      <TwoPockets />
      <PointsRates />
      <HowToWithdraw />
      <InviteFriends />
      <Promises />
      <Band look="black">
        <GetAppBlock kind="wallet" />
      </Band>
      <Questions />
      <Closing />
    </PageFrame>
  );
}

function Closing() {
  const { t } = useLang();
  return (
    <Band look="yellow">
      <div className="flex flex-col items-center text-center">
        <Wallet size={48} aria-hidden="true" />
        <h2 className={`mt-4 max-w-3xl ${LOUD}`}>
          <Shout>{t("Your next order pays you back.", "পরের অর্ডারেই ফেরত পাবেন।")}</Shout>
        </h2>
        <div className="mt-8 flex flex-wrap justify-center gap-3">
          <WalletAction />
          <Link to={shopPaths.home} className={LIGHT_BUTTON}>
            {t("Start shopping", "কেনাকাটা শুরু")}
          </Link>
        </div>
      </div>
    </Band>
  );
}

const PROMISES = [
  {
    Icon: ShieldCheck,
    en: "Only Zemora’s server can change a balance",
    bn: "শুধু Zemora সার্ভার ব্যালান্স বদলায়",
  },
  {
    Icon: Undo2,
    en: "Cancelled? Money back to the same pocket",
    bn: "বাতিল? টাকা একই পকেটে ফেরত",
  },
  {
    Icon: ListChecks,
    en: "Every taka has a line in your activity",
    bn: "প্রতিটি টাকার হিসাব লেনদেনে",
  },
];

function Promises() {
  const { t } = useLang();
  return (
    <Band look="yellow">
      <ul className="grid gap-4 md:grid-cols-3">
        {PROMISES.map(({ Icon, en, bn }) => (
          <li
            key={en}
            className="flex items-center gap-4 rounded-card border-2 border-wallet-ink bg-white p-5 font-semibold"
          >
            <Icon aria-hidden="true" className="shrink-0" />
            {t(en, bn)}
          </li>
        ))}
      </ul>
    </Band>
  );
}

function Questions() {
  const { t, say } = useLang();
  return (
    <Band look="white" narrow>
      <h2 className="text-xl md:text-2xl">{t("Questions", "প্রশ্ন")}</h2>
      <div className="mt-6 grid gap-3">
        {WALLET_FAQ.map(({ question, answer }) => (
          <details
            key={question.en}
            className="group rounded-card border-2 border-wallet-ink open:bg-wallet-soft"
          >
            <summary className="flex min-h-14 list-none items-center justify-between gap-4 px-4 py-3 font-semibold md:px-5 [&::-webkit-details-marker]:hidden">
              {say(question)}
              <span
                aria-hidden="true"
                className="text-xl leading-none transition-transform group-open:rotate-45"
              >
                +
              </span>
            </summary>
            <p className="px-4 pb-5 md:px-5">{say(answer)}</p>
          </details>
        ))}
      </div>
    </Band>
  );
}

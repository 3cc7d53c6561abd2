/*
 * Assembles the public wallet page from its sections, from the opening with the visitor's balances
 * down to the closing links. The wallet's own sections take no props: each reads the language
 * itself, and those that need sums or the session fetch them too. The order of the elements is the
 * order on the page, and the #how link in the opening relies on TwoPockets being among them.
 */
import { ListChecks, ShieldCheck, Undo2 } from "lucide-react";
import { Link } from "react-router";
import { GetAppBlock } from "../../banners/GetAppBlock";
import { useLang } from "../../base/lang";
import { shopPaths, sitePaths } from "../../base/paths";
import { SeoHead } from "../../base/SeoHead";
import { PageFrame } from "../../frame/PageFrame";
import { Band } from "../../widgets/Band";
import { buttonClass } from "../../widgets/button-class";
import { FoldedQuestions } from "../../widgets/FoldedQuestions";
import { HowToWithdraw } from "./HowToWithdraw";
import { InviteFriends } from "./InviteFriends";
import { PointsRates } from "./PointsRates";
import { WALLET_FAQ } from "./questions";
import { TwoPockets } from "./TwoPockets";
import { WalletAction } from "./WalletAction";
import { WalletOpening } from "./WalletOpening";

/** The public page that explains Zem Wallet. */
export function ZemWalletLanding() {
  const { t } = useLang();
  // Title and description are fixed English strings that don't pass through t, so they stay the
  // same when the page is shown in Bengali; the service test checks this for the title.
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
      <Band label={t("Zem Wallet app", "Zem Wallet অ্যাপ")}>
        <GetAppBlock kind="wallet" />
      </Band>
      <Questions />
      <Closing />
    </PageFrame>
  );
}

/**
 * Repeats the WalletAction of the opening, so a reader who has reached the end needn't scroll
 * back. Both copies follow the session and switch together when someone signs in.
 */
function Closing() {
  const { t } = useLang();
  return (
    <Band title={t("Your next order pays you back.", "পরের অর্ডারেই ফেরত পাবেন।")}>
      <div className="mt-5 flex flex-wrap gap-3">
        <WalletAction />
        <Link to={shopPaths.home} className={buttonClass("plain")}>
          {t("Start shopping", "কেনাকাটা শুরু")}
        </Link>
      </div>
    </Band>
  );
}

/**
 * Both languages are kept as data, since t is available only while rendering. The constant may
 * stand below the page component because Promises reads it only when rendered, after the whole
 * module has been evaluated.
 */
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
  // The English text serves as the key in both languages, so it must be different for each entry.
  return (
    <Band>
      <ul className="grid gap-4 md:grid-cols-3">
        {PROMISES.map(({ Icon, en, bn }) => (
          <li key={en} className="flex items-center gap-3 font-semibold text-sm">
            <Icon aria-hidden="true" className="shrink-0 text-muted" />
            {t(en, bn)}
          </li>
        ))}
      </ul>
    </Band>
  );
}

function Questions() {
  const { t, say } = useLang();
  // FoldedQuestions takes its entries as q and a, so the translations are resolved here first.
  // Doing it on each render makes the questions follow a change of language.
  const questions = WALLET_FAQ.map(({ question, answer }) => ({
    q: say(question),
    a: say(answer),
  }));
  return (
    <Band title={t("Questions", "প্রশ্ন")}>
      <div className="mt-5 max-w-3xl">
        <FoldedQuestions questions={questions} />
      </div>
    </Band>
  );
}

import { Wallet } from "lucide-react";
import { Link } from "react-router";
import { GetAppBlock } from "../../banners/GetAppBlock";
import { useLang } from "../../base/lang";
import { shopPaths, sitePaths } from "../../base/paths";
import { SeoHead } from "../../base/SeoHead";
import { PageFrame } from "../../frame/PageFrame";
import { Band, LOUD, Shout } from "./Band";
import { HowToWithdraw } from "./HowToWithdraw";
import { InviteFriends } from "./InviteFriends";
import { Opening } from "./Opening";
import { PointsRates } from "./PointsRates";
import { Promises } from "./Promises";
import { Questions } from "./Questions";
import { TwoPockets } from "./TwoPockets";
import { LIGHT_BUTTON, WalletAction } from "./WalletAction";

/** Explains Zem Wallet to everybody, and leads into it. */
export function ZemWalletLanding() {
  return (
    <PageFrame>
      <SeoHead
        title="Zem Wallet — refunds, earnings and points in one wallet | Zemora"
        description="Zem Wallet keeps your Zemora money: Zem Money you can withdraw to bKash, Nagad, Rocket or bank, and Zem Lite points — 1% back on every delivered order."
        canonical={sitePaths.walletLanding}
      />
      <Opening />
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

import { useLang } from "../../base/lang";
import { formatTakaRounded } from "../../lib/money";
import { useAuthUser } from "../../platform/session";
import { useV4Wallet } from "../live-wallet";
import { Band, LOUD, Shout } from "./Band";
import { LIGHT_BUTTON, WalletAction } from "./WalletAction";

export function WalletOpening() {
  const { t } = useLang();
  return (
    <Band look="yellow">
      <div className="grid items-center gap-10 lg:grid-cols-[minmax(0,1fr)_26rem]">
        <div>
          <p className="inline-block rounded-full bg-wallet-ink px-4 py-1 font-semibold text-sm text-wallet">
            Zem Wallet
          </p>
          <h1 className={`mt-5 ${LOUD}`}>
            <Shout>
              <span className="block">{t("Your money.", "আপনার টাকা।")}</span>{" "}
              <span className="block">{t("Your points.", "আপনার পয়েন্ট।")}</span>{" "}
              <span className="block">{t("One wallet.", "এক Wallet-এ।")}</span>
            </Shout>
          </h1>
          <p className="mt-5 max-w-xl">
            {t(
              "Refunds, Zem Affiliate earnings and referral income land in Zem Money — withdraw to bKash, Nagad, Rocket or your bank. Every delivered order gives you points in Zem Lite.",
              "রিফান্ড, Zem Affiliate আয় আর রেফারেল আয় আসে Zem Money-তে — বিকাশ, নগদ, রকেট বা ব্যাংকে তুলে নিন। প্রতিটি ডেলিভারি অর্ডারে Zem Lite-এ পয়েন্ট।",
            )}
          </p>
          <div className="mt-7 flex flex-wrap gap-3">
            <WalletAction />
            <a href="#how" className={LIGHT_BUTTON}>
              {t("How it works", "কীভাবে কাজ করে")}
            </a>
          </div>
          <OwnBalance />
        </div>
        <PocketPictures />
      </div>
    </Band>
  );
}

function OwnBalance() {
  const { t } = useLang();
  const { user } = useAuthUser();
  const { value: wallet } = useV4Wallet(user?.uid);
  if (!wallet) return null;
  const [money, lite] = [wallet.balanceBdt, wallet.liteBdt].map(formatTakaRounded);
  return (
    <p data-clarity-mask="true" className="mt-5 tabular-nums">
      {t("Your wallet now:", "আপনার Wallet এখন:")}{" "}
      <b>
        Zem Money {money} · Zem Lite {lite}
      </b>
    </p>
  );
}

const CARD = "w-72 rounded-card border-2 border-wallet-ink p-5 shadow-[6px_6px_0_#0A0A0A]";

function PocketPictures() {
  const { t } = useLang();
  return (
    <div aria-hidden="true" className="relative h-72 max-lg:hidden">
      <div className={`-rotate-6 absolute top-2 left-2 h-44 bg-wallet-ink text-white ${CARD}`}>
        <p className="font-bold font-display text-lg text-wallet">Zem Money</p>
        <p className="mt-2 text-sm">
          {t("Withdraw to bKash · Nagad · Rocket · Bank", "বিকাশ · নগদ · রকেট · ব্যাংকে তুলুন")}
        </p>
      </div>
      <div className={`absolute right-2 bottom-0 h-44 rotate-3 bg-white ${CARD}`}>
        <p className="font-bold font-display text-lg">Zem Lite</p>
        <p className="mt-2 text-sm">
          {t("Points · gifts · send to a friend", "পয়েন্ট · উপহার · বন্ধুকে পাঠান")}
        </p>
      </div>
    </div>
  );
}

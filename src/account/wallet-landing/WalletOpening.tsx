/*
 * Opens the wallet page with its headline, the main action and, for a signed-in visitor who has a
 * wallet, the current balances. OwnBalance follows the live wallet by itself and adds its line
 * when there is one, so the rest of the section doesn't wait for it. PocketPictures fills the
 * second column on wide screens.
 */
import { useLang } from "../../base/lang";
import { formatTakaRounded } from "../../lib/money";
import { useAuthUser } from "../../platform/session";
import { buttonClass } from "../../widgets/button-class";
import { useV4Wallet } from "../live-wallet";
import { WalletAction } from "./WalletAction";

export function WalletOpening() {
  const { t } = useLang();
  // The headline's spans are blocks with explicit spaces between them: the blocks break the lines,
  // and the spaces keep the sentences apart in the text itself.
  return (
    <section className="bg-wallet-soft">
      <div className="mx-auto grid max-w-content items-center gap-8 px-4 py-10 md:px-6 md:py-16 lg:grid-cols-[minmax(0,1fr)_24rem] lg:gap-16">
        <div>
          <p className="inline-block rounded-full bg-wallet px-3 py-1 font-semibold text-sm">
            Zem Wallet
          </p>
          <h1 className="mt-4 text-xl md:text-2xl">
            <span className="block">{t("Your money.", "আপনার টাকা।")}</span>{" "}
            <span className="block">{t("Your points.", "আপনার পয়েন্ট।")}</span>{" "}
            <span className="block">{t("One wallet.", "এক Wallet-এ।")}</span>
          </h1>
          <p className="mt-3 max-w-xl text-muted">
            {t(
              "Refunds, Zem Affiliate earnings and referral income land in Zem Money — withdraw to bKash, Nagad, Rocket or your bank. Every delivered order gives you points in Zem Lite.",
              "রিফান্ড, Zem Affiliate আয় আর রেফারেল আয় আসে Zem Money-তে — বিকাশ, নগদ, রকেট বা ব্যাংকে তুলে নিন। প্রতিটি ডেলিভারি অর্ডারে Zem Lite-এ পয়েন্ট।",
            )}
          </p>
          <div className="mt-6 flex flex-wrap gap-3">
            <WalletAction />
            <a href="#how" className={buttonClass("plain")}>
              {t("How it works", "কীভাবে কাজ করে")}
            </a>
          </div>
          <OwnBalance />
        </div>
        <PocketPictures />
      </div>
    </section>
  );
}

function OwnBalance() {
  const { t } = useLang();
  const { user } = useAuthUser();
  // Called with undefined while nobody is signed in, because hooks must run on every render; the
  // early return may only come after it.
  const { value: wallet } = useV4Wallet(user?.uid);
  // Without a wallet, whether for a visitor or for an account that has none yet, the line is left
  // out instead of showing zeros.
  if (!wallet) return null;
  // The order in the array decides which sum is which. Sums are rounded to whole taka, so 99.5
  // shows as ৳100. As map also passes the index, a second parameter added to formatTakaRounded
  // would receive 0 and 1 here.
  const [money, lite] = [wallet.balanceBdt, wallet.liteBdt].map(formatTakaRounded);
  // The mask attribute keeps the sums out of Clarity's session recordings.
  return (
    <p data-clarity-mask="true" className="mt-5 text-sm tabular-nums">
      {t("Your wallet now:", "আপনার Wallet এখন:")}{" "}
      <b>
        Zem Money {money} · Zem Lite {lite}
      </b>
    </p>
  );
}

function PocketPictures() {
  const { t } = useLang();
  const pockets = [
    {
      name: "Zem Money",
      uses: t("Withdraw to bKash · Nagad · Rocket · Bank", "বিকাশ · নগদ · রকেট · ব্যাংকে তুলুন"),
      line: "bg-wallet-ink",
    },
    {
      name: "Zem Lite",
      uses: t("Points · gifts · send to a friend", "পয়েন্ট · উপহার · বন্ধুকে পাঠান"),
      line: "bg-wallet",
    },
  ];
  // Hidden from screen readers because TwoPockets gives the same facts as text, and hidden below
  // the lg width, where the section has a single column.
  return (
    <div aria-hidden="true" className="grid gap-4 max-lg:hidden">
      {pockets.map(({ name, uses, line }) => (
        <div key={name} className="overflow-hidden rounded-card border border-line bg-white">
          <div className={`h-1 ${line}`} />
          <div className="p-5">
            <p className="font-bold font-display text-lg">{name}</p>
            <p className="mt-1 text-muted text-sm">{uses}</p>
          </div>
        </div>
      ))}
    </div>
  );
}

/*
 * Compares the two balances side by side: where the money comes from, what it can be used for and
 * what is ruled out. TwoPockets chooses the translated texts and fills in the sums from AMOUNTS,
 * PocketCard lays out one balance, and Lines and Line draw its marked entries. PocketCard
 * translates only the two headings that both cards share; the rest reaches it as finished strings.
 */
import { useLang } from "../../base/lang";
import { Band } from "../../widgets/Band";
import { AMOUNTS } from "./amounts";

export function TwoPockets() {
  const { t } = useLang();
  const { referralReward, welcomeCredit, dailySend } = AMOUNTS;
  // Shared by both cards, since either balance can pay for an order.
  const payForOrders = t("Pay for any Zemora order", "যেকোনো Zemora অর্ডারে পেমেন্ট");
  // The id is the target of the #how link in WalletOpening, so the two must change together. The
  // stripe colours, bg-wallet-ink for Zem Money and bg-wallet for Zem Lite, match the pictures in
  // that section.
  return (
    <Band id="how" title={t("Two pockets, one wallet", "দুই পকেট, এক Wallet")}>
      <p className="mt-2 max-w-2xl text-muted">
        {t(
          "When you pay from the wallet, Zem Lite is used first — so your real money stays real.",
          "Wallet দিয়ে পেমেন্টে আগে Zem Lite কাটা হয় — আপনার আসল টাকা থাকে আসল।",
        )}
      </p>
      <div className="mt-5 grid gap-4 md:grid-cols-2">
        <PocketCard
          name="Zem Money"
          tag={t("Real money", "আসল টাকা")}
          line="bg-wallet-ink"
          sources={[
            t("Refunds from Zemora", "Zemora থেকে রিফান্ড"),
            t("Zem Affiliate earnings", "Zem Affiliate আয়"),
            t(
              `Referral income — ${referralReward} per friend`,
              `রেফারেল আয় — প্রতি বন্ধু ${referralReward}`,
            ),
            t(
              "Returned Zem Bid deposits and weight credits",
              "ফেরত Zem Bid ডিপোজিট ও ওজনের ক্রেডিট",
            ),
          ]}
          uses={[
            payForOrders,
            t("Withdraw to bKash, Nagad, Rocket or bank", "বিকাশ, নগদ, রকেট বা ব্যাংকে তুলুন"),
          ]}
        />
        <PocketCard
          name="Zem Lite"
          tag={t("Zemora credit", "Zemora ক্রেডিট")}
          line="bg-wallet"
          sources={[
            t("Points on every delivered order", "প্রতিটি ডেলিভারি অর্ডারে পয়েন্ট"),
            t(
              `Welcome credit — ${welcomeCredit} with a friend’s code`,
              `ওয়েলকাম ক্রেডিট — বন্ধুর কোডে ${welcomeCredit}`,
            ),
            t("Coupon credit and Zemora gifts", "কুপন ক্রেডিট ও Zemora উপহার"),
            t("Zem Lite from friends", "বন্ধুদের পাঠানো Zem Lite"),
          ]}
          uses={[
            payForOrders,
            t(
              `Send to another Zemora account (up to ${dailySend} a day)`,
              `অন্য Zemora অ্যাকাউন্টে পাঠান (দিনে ${dailySend} পর্যন্ত)`,
            ),
          ]}
          never={t("Cannot be withdrawn as cash", "ক্যাশ হিসেবে তোলা যায় না")}
        />
      </div>
    </Band>
  );
}

type PocketCardProps = {
  name: string;
  tag: string;
  /** The background of the line on top. */
  line: string;
  /**
   * Already translated. Lines uses each text as a React key, so one list must not contain the same
   * text twice.
   */
  sources: string[];
  uses: string[];
  /** A restriction of this balance. */
  never?: string;
};

/**
 * Puts the two lists under fixed headings and the restriction, if there is one, as a last line
 * outside them. The coloured stripe is hidden from screen readers, as the name and tag already
 * tell the balances apart.
 */
function PocketCard({ name, tag, line, sources, uses, never }: PocketCardProps) {
  const { t } = useLang();
  return (
    <div className="overflow-hidden rounded-card border border-line bg-white">
      <div aria-hidden="true" className={`h-1 ${line}`} />
      <div className="p-4 md:p-5">
        <div className="flex flex-wrap items-center justify-between gap-2">
          <h3 className="text-lg">{name}</h3>
          <span className="rounded-full bg-wallet-soft px-3 py-1 font-semibold text-sm">{tag}</span>
        </div>
        <Lines title={t("Comes from", "কোথা থেকে আসে")} mark="+" lines={sources} />
        <Lines title={t("What you can do", "যা করতে পারবেন")} mark="✓" lines={uses} />
        {never && <Line mark="✕">{never}</Line>}
      </div>
    </div>
  );
}

type LinesProps = { title: string; mark: string; lines: string[] };

const Lines = ({ title, mark, lines }: LinesProps) => (
  <>
    <h4 className="mt-4 font-semibold text-sm">{title}</h4>
    <ul className="mt-1">
      {lines.map((line) => (
        <li key={line}>
          <Line mark={mark}>{line}</Line>
        </li>
      ))}
    </ul>
  </>
);

/**
 * Used both inside the lists and alone for the restriction. The mark is hidden from screen
 * readers, so the text must carry the meaning by itself: the line with ✕ also says "Cannot" in
 * words.
 */
const Line = ({ mark, children }: { mark: string; children: string }) => (
  <p className="mt-1.5 flex gap-2 text-sm">
    <span aria-hidden="true" className="w-4 shrink-0 text-center font-bold text-muted">
      {mark}
    </span>
    {children}
  </p>
);

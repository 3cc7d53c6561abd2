/*
 * Shows the saved Japanese account as one line with a button, or the form in its place while the
 * seller edits. The account comes from useSellerBankJp and is passed to the form as its starting
 * point. Two flags steer the view: isOpen picks the line or the form, and isSaved shows the
 * message after a save.
 */
import { useState } from "react";
import { useLang } from "../../base/lang";
import { buttonClass } from "../../widgets/button-class";
import { Skeleton } from "../../widgets/ListStates";
import { WhenLoaded } from "../../widgets/WhenLoaded";
import { formatJapanBankAccount } from "../japan-bank";
import { useSellerBankJp } from "../live-japan-bank";
import { JapanBankForm } from "./JapanBankForm";

/** The bank account of sellers in Japan. */
export function JapanBankSection({ uid }: { uid: string }) {
  const { t } = useLang();
  const account = useSellerBankJp(uid);
  const [isOpen, setIsOpen] = useState(false);
  const [isSaved, setIsSaved] = useState(false);
  // Without an account this is empty, so the line is left out and the button offers to add one
  // instead of changing it.
  const saved = account.value;
  const open = () => {
    setIsOpen(true);
    // Clears the message of an earlier save, which would otherwise stand below the form while new
    // changes are still unsaved.
    setIsSaved(false);
  };
  // The id is the target of links to this section. The status paragraph stays in place and only
  // its text changes; while isSaved is false it has no content, and empty:hidden takes away its
  // space.
  return (
    <section
      id="japan-bank"
      className="mt-8 scroll-mt-24 rounded-card border border-line bg-white p-4"
    >
      <h2 className="text-lg">{t("Bank account in Japan", "জাপানের ব্যাংক অ্যাকাউন্ট")}</h2>
      <p className="mt-1 mb-3 max-w-3xl text-muted text-sm">
        {t(
          "For sellers in Japan: Zem Auction lots you sell from Japan are paid in yen to this account, once Zemora Japan has checked the item. Only you and the Zemora payout team can see it.",
          "জাপানে থাকা বিক্রেতাদের জন্য। জাপান থেকে বিক্রি করা Zem Auction-এর লটের টাকা এই অ্যাকাউন্টে ইয়েনে আসে, Zemora-র জাপান অফিস পণ্য দেখে নেওয়ার পর। অ্যাকাউন্টটি শুধু আপনি ও Zemora-র পেআউট টিম দেখেন।",
        )}
      </p>
      <WhenLoaded
        of={account}
        failure={t("Could not load your bank account.", "ব্যাংক অ্যাকাউন্ট লোড হয়নি।")}
        skeleton={<Skeleton className="h-11" />}
      >
        {isOpen ? (
          <JapanBankForm
            uid={uid}
            saved={saved}
            onClose={(hasSaved) => {
              // Closing unmounts the form along with its error messages, so the next opening
              // starts from the saved account. Cancel passes false, so no "Saved." appears after
              // it.
              setIsOpen(false);
              setIsSaved(hasSaved);
            }}
          />
        ) : (
          <div className="flex flex-wrap items-center gap-3">
            {saved && <p className="wrap-anywhere min-w-0">{formatJapanBankAccount(saved)}</p>}
            <button type="button" onClick={open} className={buttonClass("plain", "small")}>
              {saved
                ? t("Change", "বদলান")
                : t("Add bank account in Japan", "জাপানের ব্যাংক অ্যাকাউন্ট দিন")}
            </button>
          </div>
        )}
        <p role="status" className="font-semibold text-sm text-success empty:hidden">
          {isSaved && t("Saved.", "সেভ হয়েছে।")}
        </p>
      </WhenLoaded>
    </section>
  );
}

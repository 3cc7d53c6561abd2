/*
 * Tells the seller which bKash number gets the payouts and how soon, or how to provide one if
 * there is none. The number comes from usePayoutNumber, and both texts lead to the same WhatsApp
 * link.
 */
import { CONTACT_INFO } from "../../base/contact-info";
import { useLang } from "../../base/lang";
import { ExternalLink } from "../../widgets/ExternalLink";
import { PAYOUT_WORKING_DAYS } from "../payout";
import { usePayoutNumber } from "../payout-number";

/** When and where Zemora sends the seller's money. */
export function PayoutPlace({ uid }: { uid: string }) {
  const { t } = useLang();
  const { number, loading, failed } = usePayoutNumber(uid);
  // Both texts place this link in the middle of a sentence, so the words around it are cut into
  // pieces and translated separately. A change to one piece must still read well with its
  // neighbours in both languages.
  const chat = (
    <ExternalLink href={CONTACT_INFO.bdWhatsAppHref} className="underline">
      {t("WhatsApp Zemora", "WhatsApp-এ Zemora-কে লিখুন")}
    </ExternalLink>
  );
  // Nothing is shown until the number is known. Otherwise a slow or failed load would look like a
  // missing number, and the seller would be told that Zemora has none.
  if (loading || failed) return null;
  // An empty number counts as none. The second text says that the Japanese bank account is
  // "below", so this card must stay above that section on the page.
  return (
    <section className="mt-3 rounded-card border border-line bg-white p-4">
      <h2 className="text-base">{t("Your payouts", "আপনার পেআউট")}</h2>
      {number ? (
        <>
          <p className="mt-1">
            {t("By bKash to ", "বিকাশে ")}
            <b className="font-mono">{number}</b>
            {t(
              `, within ${PAYOUT_WORKING_DAYS} working days after your money is ready.`,
              ` নম্বরে, টাকা তৈরি হওয়ার ${PAYOUT_WORKING_DAYS} কর্মদিবসের মধ্যে।`,
            )}
          </p>
          <p className="mt-1 text-muted text-sm">
            {t(
              "This is the mobile number of your application. To use another number or a bank account, ",
              "এটি আপনার আবেদনের মোবাইল নম্বর। অন্য নম্বর বা ব্যাংক অ্যাকাউন্টে নিতে চাইলে ",
            )}
            {chat}
            {t(".", "।")}
          </p>
        </>
      ) : (
        <p className="mt-1">
          {t(
            "Zemora doesn’t have a bKash number of yours. To get money from sales in Bangladesh, ",
            "আপনার বিকাশ নম্বর Zemora-র কাছে নেই। বাংলাদেশে বিক্রির টাকা পেতে ",
          )}
          {chat}
          {t(
            ". Lots sold from Japan are paid to your bank account there, below.",
            "। জাপান থেকে বিক্রি হওয়া লটের টাকা নিচের জাপানি ব্যাংক অ্যাকাউন্টে যায়।",
          )}
        </p>
      )}
    </section>
  );
}

import { CONTACT_INFO } from "../../base/contact-info";
import { ExternalLink } from "../../widgets/ExternalLink";
import { PAYOUT_WORKING_DAYS } from "../payout";
import { usePayoutNumber } from "../payout-number";

/** When and where Zemora sends the seller's money. */
export function PayoutPlace({ uid }: { uid: string }) {
  const { number, loading, failed } = usePayoutNumber(uid);
  const chat = (
    <ExternalLink href={CONTACT_INFO.bdWhatsAppHref} className="underline">
      WhatsApp Zemora
    </ExternalLink>
  );
  if (loading || failed) return null;
  return (
    <section className="mt-3 rounded-card border border-line bg-white p-4">
      <h2 className="text-base">Your payouts</h2>
      {number ? (
        <>
          <p className="mt-1">
            By bKash to <b className="font-mono">{number}</b>, within {PAYOUT_WORKING_DAYS} working
            days after your money is ready.
          </p>
          <p className="mt-1 text-muted text-sm">
            This is the mobile number of your application. To use another number or a bank account,{" "}
            {chat}.
          </p>
        </>
      ) : (
        <p className="mt-1">
          Zemora doesn’t have a bKash number of yours. To get money from sales in Bangladesh, {chat}
          . Lots sold from Japan are paid to your bank account there, below.
        </p>
      )}
    </section>
  );
}

/*
 * Puts the older price cards on one page, below a live view of the exchange rate. The page itself
 * opens the platform form and shows a loading text until it is ready; the other cards open their
 * own forms once they are mounted. The cards send their results through one shared report function
 * to a single notice at the top.
 */
import { readPlatformPricing } from "../../../older/pricing/platform-pricing";
import { AdminFrame } from "../../../staff/kit/AdminFrame";
import { AdminPageHeader } from "../../../staff/kit/AdminPageHeader";
import { DeskNotice, useDeskMessage } from "../../../staff/kit/DeskNotice";
import { Notice } from "../../../widgets/Notice";
import { useStoredForm } from "../use-stored-form";
import { CategoryPrices } from "./CategoryPrices";
import { ExchangeRateTiles } from "./ExchangeRateTiles";
import { ItemPrices } from "./ItemPrices";
import { PlatformPrices } from "./PlatformPrices";
import { CustomerTripPrices, TravelerEarnings } from "./RangePrices";
import { WeightPrices } from "./WeightPrices";

/** Prices from the time when travellers carried the goods. */
export function PricingTiers() {
  // Opened here and handed to PlatformPrices, so the page can wait for it. Both hooks must stay
  // above the early return, because React needs the same hooks in every render.
  const platform = useStoredForm("config/pricing", readPlatformPricing);
  // One message serves all cards; closing the notice reports null.
  const [message, report] = useDeskMessage();
  if (platform.loading) {
    return (
      <AdminFrame title="Pricing & Tiers">
        <p role="status">Loading Pricing Engine...</p>
      </AdminFrame>
    );
  }
  return (
    <AdminFrame title="Pricing & Tiers">
      <AdminPageHeader
        title="Pricing & Tiers"
        subtitle="Configure global rates, fees, and incentives"
      />
      <Notice tone="info">
        These are the older prices. What customers pay today is set in Master settings; of all
        these, only “Weight &amp; Size Pricing” is still in use, by the older quotations.
      </Notice>
      <DeskNotice message={message} onClose={() => report(null)} />
      <ExchangeRateTiles />
      <PlatformPrices form={platform} report={report} />
      <ItemPrices report={report} />
      <CategoryPrices report={report} />
      <TravelerEarnings report={report} />
      <CustomerTripPrices report={report} />
      <WeightPrices report={report} />
    </AdminFrame>
  );
}

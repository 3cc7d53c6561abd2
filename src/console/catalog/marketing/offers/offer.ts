import type { LetterOffer } from "../../../../documents/offer-letter";
import { buildOfferLetter } from "../../../../documents/offer-letter";
import { resolveHttpUrl } from "../../../../lib/links";
import type { DailyItem } from "../../../../picks/daily-item";
import { pickBuyInfo } from "../../../../picks/pick-buy";
import { dailyItemImageSrc } from "../../../../platform/daily-item-image";
import { MAIN_SITE_ORIGIN } from "../../../../platform/settings";
import type { MasterPricingConfig } from "../../../../pricing/master-pricing";

export type OfferTexts = { subject: string; headline: string; subheadline: string };

/** `priceBdt` is null until the final price is known. Until then, the item can't be offered. */
export type OfferedPick = { item: DailyItem; priceBdt: number | null };

export function offerPriceBdt(
  pricing: MasterPricingConfig,
  item: DailyItem,
  rate: number,
): number | null {
  const { offer } = pickBuyInfo(pricing, item, rate);
  return offer?.instant ? offer.priceBdt : null;
}

/** Letters need absolute addresses for pictures. */
const pictureOf = ({ images }: DailyItem): string =>
  resolveHttpUrl(dailyItemImageSrc(images[0]), MAIN_SITE_ORIGIN) ?? "";

export const offerOf = (texts: OfferTexts, picks: readonly OfferedPick[]): LetterOffer => ({
  subject: texts.subject.trim(),
  headline: texts.headline.trim(),
  subheadline: texts.subheadline.trim(),
  items: picks.map(({ item, priceBdt }) => ({
    itemId: item.id,
    name: item.name,
    imageUrl: pictureOf(item),
    priceBDT: priceBdt ?? 0,
  })),
});

export const buildOfferEmailHtml = (offer: LetterOffer, email: string, token: string): string =>
  buildOfferLetter(offer, { email, token }).html;

/** The same text with the same items gives the same name, so nobody receives it twice. */
export const campaignName = ({ subject, headline, subheadline, items }: LetterOffer): string =>
  JSON.stringify([subject, headline, subheadline, ...items.map(({ itemId }) => itemId).sort()]);

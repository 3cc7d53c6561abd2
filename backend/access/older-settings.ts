import { type AccessTable, all, anyone, changesOnly, master, staff } from "./rules";

const olderPrices = {
  read: [staff("pricing")],
  create: [staff("pricing", "manage")],
  update: [staff("pricing", "manage")],
};

const ownersOnly = { read: [master], create: [master], update: [master] };

const notes = all(master, changesOnly("adminNotes", "updatedAt"));

/** Apart from the record itself, which its user or customer reads. */
export const staffNotesAccess = { read: [master], create: [notes], update: [notes] };

/** What the older configuration pages keep. */
export const olderSettingsAccess: AccessTable = {
  "config/pricing": olderPrices,
  "config/itemPricing": olderPrices,
  "config/pricingTiers": olderPrices,
  "config/travelerEarnings": olderPrices,
  "config/tripCustomerPricing": olderPrices,
  "config/weightPricing": { ...olderPrices, read: [anyone] },

  /** It has the number to which customers of older requests write and pay. */
  "settings/platformConfig": { ...ownersOnly, read: [anyone] },
  "settings/securityConfig": ownersOnly,
  "settings/notificationConfig": ownersOnly,
  "settings/emailTemplates": ownersOnly,
  "exchangeRates/current": ownersOnly,
  "settings/exchangeRates": ownersOnly,

  "users/*/staffNotes": staffNotesAccess,
};

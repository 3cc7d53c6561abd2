import { type AccessTable, all, anyone, changesOnly, master, staff } from "./rules";

const olderPrices = {
  read: [staff("pricing")],
  create: [staff("pricing", "manage")],
  update: [staff("pricing", "manage")],
};

const ownersOnly = { read: [master], create: [master], update: [master] };

const notes = all(master, changesOnly("adminNotes", "updatedAt"));

/** Notes are stored outside the record that the user or customer may read. */
export const staffNotesAccess = { read: [master], create: [notes], update: [notes] };

/** Settings of the older configuration pages. */
export const olderSettingsAccess: AccessTable = {
  "config/pricing": olderPrices,
  "config/itemPricing": olderPrices,
  "config/pricingTiers": olderPrices,
  "config/travelerEarnings": olderPrices,
  "config/tripCustomerPricing": olderPrices,
  "config/weightPricing": { ...olderPrices, read: [anyone] },

  /** Contains the phone number to which customers with older requests write and pay. */
  "settings/platformConfig": { ...ownersOnly, read: [anyone] },
  "settings/securityConfig": ownersOnly,
  "settings/notificationConfig": ownersOnly,
  "settings/emailTemplates": ownersOnly,
  "exchangeRates/current": ownersOnly,
  "settings/exchangeRates": ownersOnly,

  "users/*/staffNotes": staffNotesAccess,
};

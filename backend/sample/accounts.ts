/*
 * Builds two documents for each sample person, an account record and a profile, both keyed by
 * path. Details that other sample modules hold, such as devices, seller status and marketing
 * consent, are looked up by uid or email and merged in.
 */
import { type Plain, Time } from "../platform/values";
import { OLDER_TRUST } from "./older-settings";
import { PEOPLE } from "./people";
import { sellerStatusFields } from "./seller-applications";
import { subscriberDocuments } from "./subscribers";
import { STAFF_DEVICES } from "./team";

/** Before anything that the sample people have done. */
export const joined = new Time("2025-11-14T04:30:00Z");
/**
 * Spread last into both documents, so these times win over any that the merged fields bring along.
 */
const times = { createdAt: joined, updatedAt: joined };

/** Account records and profiles of the sample people. */
export const accountDocuments: Record<string, Plain> = {
  ...Object.fromEntries(
    Object.values(PEOPLE).flatMap(({ uid, email, name, phone }) => {
      // The defaults come before the looked-up fields, which can therefore replace the role or the
      // seller status. For a uid without an entry, undefined is spread, which adds nothing.
      return [
        [
          `users/${uid}`,
          {
            fullName: name,
            email,
            phone: "",
            photoURL: "",
            status: uid === PEOPLE.suspended.uid ? "suspended" : "active",
            role: "user",
            ...(STAFF_DEVICES[uid] && { fcmTokens: STAFF_DEVICES[uid] }),
            ...OLDER_TRUST[uid],
            ...times,
          },
        ],
        [
          `v4Users/${uid}`,
          {
            uid,
            email,
            fullName: name,
            phone,
            whatsapp: phone,
            address: "",
            marketingOptIn: subscriberDocuments[`subscribers/${email}`]?.marketingConsent === true,
            isSellerApproved: false,
            role: "customer",
            sellerApplicationStatus: "none",
            ...sellerStatusFields[uid],
            ...times,
          },
        ],
      ];
    }),
  ),
};

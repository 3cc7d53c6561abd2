import { localExample } from "./operator";
import { IS_LOCAL, setting } from "./settings";

/** Where the team finds all its conversations on Messenger and Instagram. */
export const META_INBOX_URL = setting(
  "META_INBOX_URL",
  "https://business.facebook.com/latest/inbox/all",
);

/** The app at Meta through which the inbox sends and hears. */
export const META_APP_NAME = localExample("META_APP_NAME", "Zemora Inbox");

/** The owner whom members of the team ask for a right that they lack, by first name. */
export const RIGHTS_GIVER = setting("RIGHTS_GIVER", IS_LOCAL ? "Haruka" : "an owner");

/** Where new picks are posted by themselves. */
export const SOCIAL_ACCOUNTS = {
  facebookPage: localExample("FACEBOOK_PAGE_NAME", "Zemora"),
  facebookId: localExample("FACEBOOK_PAGE_ID", "100000000000000"),
  instagramHandle: localExample("INSTAGRAM_HANDLE", "@zemora.example"),
  instagramId: localExample("INSTAGRAM_ACCOUNT_ID", "17840000000000000"),
};

import { localExample } from "./operator";
import { IS_LOCAL, setting } from "./settings";

/** The inbox where the team finds all its Messenger and Instagram conversations. */
export const META_INBOX_URL = setting(
  "META_INBOX_URL",
  "https://business.facebook.com/latest/inbox/all",
);

/** The Meta app through which the inbox sends and receives messages. */
export const META_APP_NAME = localExample("META_APP_NAME", "Zemora Inbox");

/** First name of the owner who grants missing rights to team members. */
export const RIGHTS_GIVER = setting("RIGHTS_GIVER", IS_LOCAL ? "Haruka" : "an owner");

/** New picks are posted here automatically. */
export const SOCIAL_ACCOUNTS = {
  facebookPage: localExample("FACEBOOK_PAGE_NAME", "Zemora"),
  facebookId: localExample("FACEBOOK_PAGE_ID", "100000000000000"),
  instagramHandle: localExample("INSTAGRAM_HANDLE", "@zemora.example"),
  instagramId: localExample("INSTAGRAM_ACCOUNT_ID", "17840000000000000"),
};

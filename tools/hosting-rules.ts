import { CACHE_RULES, NO_CACHE } from "../backend/cache-rules";
import { CONTENT_SECURITY_POLICY } from "../backend/content-security-policy";
import { PARTNER_API } from "../backend/operations/affiliate/partner-api";
import { SHORT_LINKS } from "../backend/operations/affiliate/stored-links";
import { PAYMENT_SMS_PATH } from "../backend/operations/staff/payment-sms-key";
import { FUNCTIONS_REGION } from "../src/platform/settings";
import { CATALOGUE } from "../src/shop/catalogue-address";

const header = (key: string, value: string) => ({ key, value });

/** Addresses of the site that the back end answers. */
export const BACK_END_ADDRESSES = [
  `${SHORT_LINKS}**`,
  `${PARTNER_API}**`,
  PAYMENT_SMS_PATH,
  `${CATALOGUE}**`,
];

/** How the platform serves the files of a build, as `backend/site.ts` does locally. */
export const hostingRules = (folder: string) => ({
  public: folder,
  cleanUrls: true,
  trailingSlash: false,
  headers: [
    {
      source: "**",
      headers: [
        header("Cache-Control", NO_CACHE),
        header("Content-Security-Policy", CONTENT_SECURITY_POLICY),
      ],
    },
    // The last matching rule applies here, and the first one in the table.
    ...CACHE_RULES.toReversed().map(({ pattern, rule }) => ({
      regex: pattern.source.replaceAll("\\/", "/"),
      headers: [header("Cache-Control", rule)],
    })),
  ],
  rewrites: [
    ...BACK_END_ADDRESSES.map((source) => ({
      source,
      function: { functionId: "api", region: FUNCTIONS_REGION },
    })),
    // Missing files, such as a script of an older release, must answer with 404: open pages then
    // know that there is a new version.
    { regex: "^(.*/)?[^/.]*$", destination: "/index.html" },
  ],
});

/*
 * Prints a checklist for setting up the hosting: cache and security headers, addresses, schedules,
 * triggers and operations. Each section is a title with its lines, filled from the tables that the
 * back end itself uses, and one loop at the end prints them all. Nothing is changed on the
 * platform. The settings have to be imported first, because the modules after them read the
 * environment as they load.
 */
import "./hosted-settings";

import { CACHE_RULES, NO_CACHE } from "../backend/cache-rules";
import { CONTENT_SECURITY_POLICY } from "../backend/content-security-policy";
import { schedules, triggers } from "../backend/jobs";
import { handlers } from "../backend/operations";
import { PARTNER_API } from "../backend/operations/affiliate/partner-api";
import { SHORT_LINKS } from "../backend/operations/affiliate/stored-links";
import { PAYMENT_SMS_PATH } from "../backend/operations/staff/payment-sms-key";
import { endpoints } from "../backend/worker";
import { META_WEBHOOK } from "../backend/worker/inbox/meta-webhook";
import { FUNCTIONS_REGION, IS_LOCAL, WORKER_URL } from "../src/platform/settings";

/** Everything that has to be set up where the site is hosted, read from the code of the back end. */
const sections: [title: string, lines: string[]][] = [
  [
    "Cache-Control",
    [...CACHE_RULES, { files: "all others", rule: NO_CACHE }].map(
      ({ files, rule }) => `${files}: ${rule}`,
    ),
  ],
  [
    `Content-Security-Policy of pages${IS_LOCAL ? ", here of the local site: .env is not filled in" : ""}`,
    [CONTENT_SECURITY_POLICY],
  ],
  [
    "Addresses of the main host, besides the files of dist/",
    [
      `${SHORT_LINKS}…: short links of affiliates`,
      `${PARTNER_API}…: what affiliates' own programs read`,
      `${PAYMENT_SMS_PATH}: payment messages, from the phone that gets them`,
      "/downloads/…: archives and version files of the browser extensions",
    ],
  ],
  [
    `Addresses of the assistant worker, ${WORKER_URL}`,
    [`GET and POST ${META_WEBHOOK}`, ...Object.keys(endpoints)].sort(),
  ],
  ["Every minute, or more often", schedules.map(({ name }) => name)],
  [
    "After a change",
    triggers.map(({ name, created, changed }) => {
      // A trigger may have either cause or both, and an absent one is filtered out. With created
      // "orders" and changed "stores" the line begins "new in orders, changed in stores", and with
      // created alone it is just "new in orders".
      const causes = [created && `new in ${created}`, changed && `changed in ${changed}`];
      return `${causes.filter(Boolean).join(", ")}: ${name}`;
    }),
  ],
  [`Operations in ${FUNCTIONS_REGION}`, [Object.keys(handlers).sort().join(", ")]],
];

// Indents each line under its title and leaves an empty line between sections.
for (const [title, lines] of sections) {
  console.log(`${title}\n${lines.map((line) => `  ${line}`).join("\n")}\n`);
}

// The SDK's timers would keep the process alive.
process.exit(0);

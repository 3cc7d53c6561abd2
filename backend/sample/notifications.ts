import { accountPaths } from "../../src/base/paths";
import { HOUR_MS } from "../../src/lib/time";
import type { Notice } from "../operations/account/notifications";
import { type Plain, Time } from "../platform/values";
import { PEOPLE } from "./people";

const notification = (
  id: string,
  hoursAgo: number,
  read: boolean,
  fields: Omit<Notice, "userId">,
): [string, Plain] => [
  `v4Notifications/${id}`,
  {
    id,
    userId: PEOPLE.customer.uid,
    ...fields,
    read,
    createdAt: new Time(Date.now() - hoursAgo * HOUR_MS),
  },
];

export const notificationDocuments: Record<string, Plain> = Object.fromEntries([
  notification("sample-notice-quote", 20, false, {
    type: "proxy_quote_ready",
    title: "Your Zem Proxy quote is ready",
    body: 'Zemora sent a quote for "Hario V60 Olive Wood Stand & Glass Dripper Set". Review it to accept, ask a question, or decline.',
    link: accountPaths.quotes,
  }),
  notification("sample-notice-older", 47, true, {
    type: "proxy_quote_ready",
    title: "Your Zem Proxy quote is ready",
    body: 'Zemora sent a quote for "Audio-Technica ATH-M50x Studio Headphones". Review it to accept, ask a question, or decline.',
    link: accountPaths.quotes,
  }),
]);

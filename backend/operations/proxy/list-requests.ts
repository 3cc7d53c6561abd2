/*
 * Lists customers' requests for staff: it reads all of them, then filters, sorts and cuts the list
 * to the number asked for.
 */
import { asText, asTexts } from "../../../src/lib/records";
import type { ProxyOperations } from "../../../src/proxy/operations";
import { toProxyRequest } from "../../../src/proxy/request";
import { countRequests, findProxyRequests, sortRequests } from "../../../src/proxy/request-desk";
import type { Handlers } from "../handlers";
import { readOnce } from "../read-once";
import { requireViewer } from "../staff-call";

/**
 * `toProxyRequest` expects `data` to be a function, so the stored record is wrapped.
 */
const readRequest = readOnce(({ id, data }) => toProxyRequest({ id, data: () => data }));

export const listProxyRequests: Handlers<ProxyOperations>["listProxyRequests"] = (
  { filter, sort, search, held, count },
  { caller, store, now },
) => {
  requireViewer(caller, "marketplace", "see requests");
  const all = store.find({ collection: "v4ProxyRequests" }).map(readRequest);
  const choice = { filter, search: asText(search), held: new Set(asTexts(held)), now };
  const found = sortRequests(findProxyRequests(all, choice), sort);
  // `found` is the number before cutting, and `counts` ignores the filter and the search.
  return {
    requests: found.slice(0, count),
    found: found.length,
    counts: countRequests(all, now),
  };
};

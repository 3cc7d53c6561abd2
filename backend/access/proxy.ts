import { type AccessTable, own, staff } from "./rules";

export const proxyAccess: AccessTable = {
  v4ProxyRequests: { read: [own("buyerId"), staff("marketplace")] },
};

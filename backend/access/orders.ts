import { type AccessTable, own, staff } from "./rules";

export const ordersAccess: AccessTable = {
  v4Orders: { read: [own("buyerId"), own("sellerId"), staff("marketplace")] },
};

import type { AccountOperations } from "../../../src/account/operations";
import type { Handlers } from "../handlers";
import { payFromWallet } from "./pay-from-wallet";

export const accountOperations: Handlers<AccountOperations> = {
  walletPayOrders: payFromWallet,
};

export type AccountOperations = {
  /** Pays orders from the wallet, Zem Lite first. */
  walletPayOrders: (payment: { orderIds: string[] }) => {
    usedLite: number;
    usedMoney: number;
    paidFull: boolean;
  };
};

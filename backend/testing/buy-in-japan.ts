import type { JapanBuyAction } from "../../src/proxy/operations";
import type { TestShop } from "./shop";

/** Staff buy the item of a paid order in Japan. Only then does the order go on. */
export async function buyInJapan(shop: TestShop, orderId: string): Promise<void> {
  const act = (action: JapanBuyAction) =>
    shop.call("owner", "japanBuyAction", { orderId, ...action });
  await act({ action: "approve", paymentChecked: true, productChecked: true });
  await act({ action: "bought", costJpy: 9_000 });
}

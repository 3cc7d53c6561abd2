import { manyOrders } from "../backend/sample/many-orders";
import { openShop } from "../backend/testing/shop";
import type { Measure } from "./measure";

const SEARCHES = ["mitu", "mitu das", "0171", "+880 1711", "9AF3XYZ123", "https://shop.example/1"];

/** Measures the search over all records of the console. */
export async function benchStaffSearch(): Promise<Measure> {
  const shop = openShop();
  shop.documents.setAll(manyOrders(10_000));
  const timeOf = async (q: string): Promise<number> => {
    const start = performance.now();
    await shop.call("owner", "adminSearch", { q });
    return performance.now() - start;
  };
  const times: number[] = [];
  // Take the best of three: other programs may slow one down.
  for (const q of SEARCHES) times.push(Math.min(await timeOf(q), await timeOf(q), await timeOf(q)));
  await shop.close();
  return {
    name: `slowest of ${SEARCHES.length} searches for everything among 10,000 orders`,
    value: Math.max(...times),
    limit: 100,
    unit: "ms",
  };
}

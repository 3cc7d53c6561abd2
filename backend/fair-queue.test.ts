/*
 * Checks that neither turns nor memory can be used up by one greedy client at the expense of
 * others.
 */
import { expect, test } from "vitest";
import { FairQueue } from "./fair-queue";
import { MemoryBudget } from "./memory-budget";

test("a client with a hundred requests holds up another's by one turn", async () => {
  const turns = new FairQueue();
  const order: string[] = [];
  const work = async (client: string) => {
    const end = await turns.take(client);
    order.push(client);
    await Promise.resolve();
    end();
  };
  const greedy = Array.from({ length: 100 }, () => work("greedy"));
  // The first request began at once, so 99 of the 100 wait.
  expect(turns.lengthFor("greedy")).toBe(99);
  await Promise.all([work("modest"), work("modest"), ...greedy]);
  // The greedy client was already next when the modest one joined. After that turn it goes to the
  // back, and the two alternate.
  expect(order.slice(0, 5)).toEqual(["greedy", "greedy", "modest", "greedy", "modest"]);
  expect(order).toHaveLength(102);
});

test("when the memory is full, its largest user loses its share", () => {
  const evicted: string[] = [];
  const budget = new MemoryBudget<string>(100, (user) => evicted.push(user));
  budget.set("small", 20);
  budget.set("large", 50);
  budget.set("large", 70);
  expect(evicted).toEqual([]);
  // 20 + 70 + 30 is over 100. Without the largest, 50 remain.
  budget.set("newcomer", 30);
  expect(evicted).toEqual(["large"]);
  // 20 + 80 is exactly the limit, which still fits.
  budget.set("newcomer", 80);
  expect(evicted).toEqual(["large"]);
  budget.set("endless", 101);
  expect(evicted).toEqual(["large", "endless"]);
});

import { expect, test } from "vitest";
import { FairQueue } from "./fair-queue";
import { MemoryBudget } from "./memory-budget";

test("a machine with a hundred requests holds up another's by one turn", async () => {
  const turns = new FairQueue();
  const order: string[] = [];
  const work = async (machine: string) => {
    const end = await turns.take(machine);
    order.push(machine);
    await Promise.resolve();
    end();
  };
  const greedy = Array.from({ length: 100 }, () => work("greedy"));
  expect(turns.lengthFor("greedy")).toBe(99);
  await Promise.all([work("modest"), work("modest"), ...greedy]);
  expect(order.slice(0, 5)).toEqual(["greedy", "greedy", "modest", "greedy", "modest"]);
  expect(order).toHaveLength(102);
});

test("when the room is full, whoever takes up most leaves", () => {
  const left: string[] = [];
  const room = new MemoryBudget<string>(100, (guest) => left.push(guest));
  room.set("small", 20);
  room.set("large", 50);
  room.set("large", 70);
  expect(left).toEqual([]);
  room.set("newcomer", 30);
  expect(left).toEqual(["large"]);
  room.set("newcomer", 80);
  expect(left).toEqual(["large"]);
  room.set("endless", 101);
  expect(left).toEqual(["large", "endless"]);
});

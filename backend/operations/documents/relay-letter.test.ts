/*
 * Checks who may send letters through the shop, and to whom. Staff need an active account that
 * manages a suitable section before they can write to customers; other people reach only their own
 * address. The staff records are set up afresh for each test.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import type { PermissionSection } from "../../../src/staff/rules";
import { openShop, type TestShop } from "../../testing/shop";

/**
 * By default an active member who manages the section; the cases below change one of these at a
 * time.
 */
const member = (section: PermissionSection, level = "manage", status = "active") => ({
  status,
  permissions: { [section]: level },
});

let shop: TestShop;
beforeEach(() => {
  shop = openShop({
    "adminUsers/sadia": member("chats"),
    "adminUsers/kenta": member("hero"),
    "adminUsers/arman": member("orders", "manage", "disabled"),
    "adminUsers/yuki": member("chats", "view"),
  });
});
afterEach(() => shop.close());

const send = (by: string | null, purpose: "admin_notify" | "own_email", to: string) =>
  shop.call(by, "relayAppEmail", { purpose, to, subject: "News", html: "<p>News</p>" });

test.each([
  ["sadia", "admin_notify", "mina@example.com"],
  ["owner", "admin_notify", "mina@example.com"],
  ["kenta", "own_email", "kenta@example.com"],
  ["mina", "own_email", "mina@example.com"],
] as const)("%s may send “%s” to %s", async (by, purpose, to) => {
  expect(await send(by, purpose, to)).toEqual({ ok: true });
});

// Covers a visitor, a customer, disabled staff, the wrong section and mere read access. Last, even
// staff who may write to customers can't use “own_email” for somebody else's address.
test.each([
  [null, "admin_notify", "mina@example.com"],
  ["mina", "admin_notify", "rafi@example.com"],
  ["arman", "admin_notify", "mina@example.com"],
  ["kenta", "admin_notify", "mina@example.com"],
  ["yuki", "admin_notify", "mina@example.com"],
  ["sadia", "own_email", "mina@example.com"],
] as const)("%s may not send “%s” to %s", async (by, purpose, to) => {
  await expect(send(by, purpose, to)).rejects.toMatchObject({ code: "permission-denied" });
});

test("the number of letters is limited, even to oneself", async () => {
  const write = () => send("rafi", "own_email", "rafi@example.com");
  // Twenty letters pass within the hour, and the 21st is refused.
  for (let count = 0; count < 20; count++) await write();
  await expect(write()).rejects.toMatchObject({ code: "resource-exhausted" });
});

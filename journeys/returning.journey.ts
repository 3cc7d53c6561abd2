/*
 * Takes a return through its three hands: the customer asks on the order's page, the seller
 * accepts through `callAs`, and the owner records the refund in a second browser. The customer's
 * page stays open from the request on, and must show each answer as it comes. The order's ID is
 * read from that page, so the seller answers the very order that the customer sees.
 */
import { PEOPLE } from "../backend/sample/people";
import { callAs, expect, signIn, test } from "./zemora";

test("a customer asks for a return with a photo, sees the seller's answer at once, and the refund", async ({
  page,
  request,
  newPerson,
}) => {
  await signIn(page, PEOPLE.customer.email);
  await page.goto("/account/orders?tab=delivered");
  const inList = page.getByRole("article").filter({ hasText: "Teapot" });
  await inList.getByRole("link", { name: "View order details" }).click();

  // Named by its product, this region holds the form and later the state of the return.
  const order = page.getByRole("region", { name: /Teapot/ });
  await order.getByRole("button", { name: /Return \/ refund/ }).click();
  await order.getByLabel("What went wrong?").selectOption("Arrived damaged");
  await order.getByLabel("Describe the problem").fill("The spout was broken off in the box.");
  // The path is relative to the directory in which the tests are run.
  await order.getByLabel(/^Photos/).setInputFiles("public/images/products/teapot.webp");
  await order.getByRole("button", { name: "Send return request" }).click();
  await expect(order.getByText("Return: Waiting for seller")).toBeVisible();

  // The region's id is the order's ID behind "track-", so cutting that off leaves what the call
  // needs.
  const orderId = (await order.getAttribute("id"))?.replace("track-", "") ?? "";
  // `as const` keeps "accept" as a literal type instead of any string.
  const answer = { orderId, action: "accept", note: "Sorry! We take it back." } as const;
  await callAs(request, PEOPLE.homeSeller.email, "updateV4Return", answer);
  await expect(order.getByText("Return: Approved — refund in progress")).toBeVisible();
  await expect(order.getByText("Seller: “Sorry! We take it back.”")).toBeVisible();

  const owner = await newPerson();
  await signIn(owner, PEOPLE.owner.email);
  await owner.goto("/admin/marketplace/returns");
  await owner.getByRole("tab", { name: /^Approved/ }).click();
  const card = owner.getByRole("listitem").filter({ hasText: "Teapot" });
  await card.getByLabel("Note").fill("9AF3XYZ777");
  // The owner has to confirm the sum before marking the refund, and box and button must name the
  // same one.
  await card.getByRole("checkbox", { name: /sent ৳5,480 to the buyer/ }).check();
  await card.getByRole("button", { name: "Mark refunded (৳5,480)" }).click();
  // Once refunded, the return leaves the list of approved ones.
  await expect(card).toBeHidden();
  await expect(order.getByText("The money for this order was returned.")).toBeVisible();
  await expect(order.getByText("Refunded ৳5,480")).toBeVisible();
  await expect(order.getByText("Your refund has been sent.")).toBeVisible();
});

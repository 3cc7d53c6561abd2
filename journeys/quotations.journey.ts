/*
 * Follows a quotation between two browsers: the customer asks for it with a link to an item, staff
 * change its prices, and the customer sees the new version and downloads it. Then staff turn it
 * into an order, and the link in their message takes the customer to the sum to pay. The prices
 * that staff enter must be the same in each of these places.
 */
import { PEOPLE } from "../backend/sample/people";
import { consolePaths, proxyPaths } from "../src/base/paths";
import { expect, signIn, test } from "./zemora";

const CAMERA = "https://jp.mercari.com/item/m38412075561";

test("staff agree on a price with a customer, who sees it, orders and pays", async ({
  page: staff,
  newPerson,
}) => {
  const customer = await newPerson();
  // Encoded, so that the item's address stays one value inside the query.
  await customer.goto(`${proxyPaths.request}?url=${encodeURIComponent(CAMERA)}`);
  await customer.getByRole("button", { name: /^Get quotation \(PDF/ }).click();
  await customer.getByLabel("Full name").fill("Rumana Kabir");
  await customer.getByLabel("Phone (WhatsApp)").fill("01798765432");
  await customer.getByLabel("Delivery address").fill("Road 11, Banani, Dhaka");
  // Without `exact`, a longer label that contains "Email" would match as well.
  await customer.getByLabel("Email", { exact: true }).fill("rumana@example.com");
  await customer.getByRole("button", { name: "Make my quotation" }).click();
  // A locator looks anew at each use, so it also serves after the reload below.
  const total = customer.getByRole("region", { name: "Total" });
  await expect(total).toContainText("Estimated total");
  await expect(customer.getByText("Sent to rumana@example.com")).toBeVisible();

  await signIn(staff, PEOPLE.staff.email);
  await staff.goto(consolePaths.quoteLeads);
  const lead = staff.getByRole("listitem").filter({ hasText: "Rumana Kabir" });
  await lead.getByRole("link", { name: "Open & edit" }).click();
  // With the packing of 500 added below, the total must come to 20,500.
  await staff.getByLabel("Line total ৳").fill("20000");
  await staff.getByRole("button", { name: "+ Packing" }).click();
  await staff.getByLabel("Amount in Taka").fill("500");
  await staff.getByRole("button", { name: /^Save changes/ }).click();
  // The earlier version stays listed for staff, while the customer gets v2.
  await expect(staff.getByText(/^v1 · ৳/)).toBeVisible();

  await customer.reload();
  await expect(total).toContainText("৳20,500");
  await expect(customer.getByText("Revised · v2")).toBeVisible();
  // Waits for the download from before the click, so that it can't be missed.
  const downloading = customer.waitForEvent("download");
  await customer.getByRole("button", { name: "Download PDF" }).click();
  expect((await downloading).suggestedFilename()).toMatch(/^Zemora-Quotation-ZQ-\d+-\d+\.pdf$/);

  await staff.getByRole("button", { name: "Create order at these prices" }).click();
  const message = staff.getByText(/^Hello Rumana,\s+Your Zemora order is ready/);
  // Takes the first address in the message, up to the next space or line break. Without a match
  // the link is empty.
  const [payLink = ""] = (await message.innerText()).match(/http\S+/) ?? [];
  await customer.goto(payLink);
  await expect(customer.getByText(/৳20,500/).first()).toBeVisible();
});

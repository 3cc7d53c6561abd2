/*
 * Drives the site as one seller from an empty application form to a delivered order, while staff,
 * a customer and the owner act beside her as separate people. Each stage needs the one before:
 * approval opens the seller center, the approved product can be bought, and that sale fills the
 * payout and finance rows at the end. The pages stay open side by side, so many checks show that a
 * decision made on one page reaches another without a reload. The amounts at the end all follow
 * from the price of 4,200 typed for one colour.
 */
import { PEOPLE } from "../backend/sample/people";
import { accountPaths, consolePaths, sellerPaths, shopPaths } from "../src/base/paths";
import { placeOrder, reportPayment } from "./buying-steps";
import { deliver, openOrder, pack, ship } from "./parcel-steps";
import { expect, panelsLeaveHistory, pay, registerHere, signIn, signInHere, test } from "./zemora";

/**
 * Playwright resolves these relative paths against the working directory, so the journeys have to
 * be started from the project's root.
 */
const CARD = "backend/sample/identity/front.jpg";
const COVER = "public/images/products/towels.webp";
const MUG = "public/images/products/vacuum-mug-coral.webp";

test("a newcomer applies on a phone, is approved with store and first product, sells it and is paid", async ({
  page,
  newPerson,
  request,
}) => {
  // Triples the time limit, because this one test waits for several people in turn.
  test.slow();
  await page.setViewportSize({ width: 390, height: 844 });
  const email = "shirin-sells@example.com";
  const next = () => page.getByRole("button", { name: "Continue" }).click();

  await page.goto("/devivor/sell");
  // Pressing on with an untouched form has to name three fields. The three answers below then let
  // the same button go on.
  await next();
  await expect(page.getByText("Please fix the 3 highlighted fields to continue.")).toBeVisible();
  await page.getByLabel("Store name").fill("Shirin’s Japan");
  await page.getByRole("button", { name: /^A business/ }).click();
  await page.getByRole("button", { name: "Health & Beauty" }).click();
  await next();
  await expect(page.getByText("Draft saved on this device")).toBeVisible();

  // After creating an account, the applicant finds the form as it was.
  await page.getByRole("main").getByRole("link", { name: "Sign in" }).click();
  await page.getByRole("link", { name: "Create an Account" }).click();
  await registerHere(page, "Shirin Akter", email);
  // Registering has to lead back to the form, not to an account page, or the applicant would lose
  // her place.
  await page.waitForURL("**/devivor/sell");
  await expect(page.getByLabel("Full name (as on NID)")).toHaveValue("Shirin Akter");
  // After this reload the test goes straight on with the NID number, so both the draft and the
  // step reached have to survive it.
  await page.reload();

  // Both numbers are typed as people write them, with spaces, a country code and a hyphen, and the
  // form has to accept them.
  await page.getByLabel("NID number").fill("1234 567 890");
  await page.getByLabel("Mobile number").fill("+880 1712-345678");
  // Labels match by substring unless `exact` is set, and then "Remove Front side" could match as
  // well.
  await page.getByLabel("Front side", { exact: true }).setInputFiles(CARD);
  await page.getByLabel("Back side", { exact: true }).setInputFiles(CARD);
  // The button to remove the photo shows that the second picture has arrived, so the form is not
  // sent on too early.
  await expect(page.getByRole("button", { name: "Remove Back side" })).toBeVisible();
  await next();
  await page.getByLabel("District").selectOption("Dhaka");
  await page.getByLabel("Area / thana").fill("Mirpur");
  await page.getByLabel("Full address").fill("House 7, Road 3");
  await next();
  await page.getByLabel("Describe your products").fill("Japanese skincare, all new.");
  await page.getByLabel("Another process").check();
  await next();
  // It lies where "Continue" was, so it ignores taps for a moment.
  await expect(() => page.getByRole("checkbox", { name: /accurate/ }).check()).toPass();
  await page.getByRole("button", { name: "Submit application" }).click();
  await expect(page.getByRole("heading", { name: "Application submitted" })).toBeVisible();

  await panelsLeaveHistory(page);
  // This page now stays open and is not loaded again before the approval, so the seller center has
  // to replace the waiting notice by itself.
  await page.goto("/seller");
  await expect(page.getByText("Your seller application is being reviewed")).toBeVisible();

  const staff = await newPerson();
  await signIn(staff, PEOPLE.staff.email);
  await staff.goto("/admin/marketplace/sellers");
  await staff.getByRole("button", { name: /^Shirin’s Japan/ }).click();
  const application = staff.getByRole("region", { name: "Shirin’s Japan" });
  await expect(application.getByRole("img", { name: "NID front" })).toBeVisible();
  // `all()` does not wait: it returns the boxes that exist at that moment. The check for the NID
  // picture above makes sure that the application has been drawn first.
  for (const check of await application.getByRole("checkbox").all()) await check.check();
  await application.getByRole("button", { name: "Approve seller" }).click();
  await expect(staff.getByText(/Approved — they can now list products/)).toBeVisible();
  await expect(page.getByText("0% COMMISSION")).toBeVisible();
  await expect(page.getByRole("heading", { name: "Seller Center", level: 1 })).toBeVisible();

  await page.getByRole("link", { name: "Store Settings", exact: true }).click();
  await page.getByLabel("Store name").fill("Shirin’s Japan");
  await page.getByLabel("Upload cover photo").setInputFiles(COVER);
  await page.getByLabel("Upload profile picture").setInputFiles(MUG);
  // Both uploads have to be finished before the reload, which would break off one that is still
  // running. The logo stands for the profile picture, the enabled button for the cover.
  await expect(page.getByRole("img", { name: "Shirin’s Japan logo" })).toBeVisible();
  await expect(page.getByRole("button", { name: "Change cover" })).toBeEnabled();
  await page.reload();
  await page.getByLabel("Bio — about your store").fill("Call me!");
  await page.getByRole("checkbox", { name: /accurate/ }).check();
  await page.getByRole("button", { name: "Review & Submit" }).click();
  await page.getByRole("button", { name: "Submit for Review" }).click();
  await expect(page.getByText("Submitted — awaiting Zemora review")).toBeVisible();
  // While staff have the profile, the seller cannot change what they are looking at.
  await expect(page.getByLabel("Store name")).toBeDisabled();

  await staff.goto("/admin/marketplace/seller-stores");
  // A locator is looked up anew at each use, so this one also finds the entry when the profile
  // comes back for its second round.
  const profile = staff.getByRole("listitem").filter({ hasText: "Shirin’s Japan" });
  await profile.getByRole("button", { name: "Review…" }).click();
  await profile.getByRole("button", { name: /^Reject/ }).click();
  await profile.getByLabel("Note to seller").fill("What do you sell?");
  await profile.getByRole("button", { name: "Send back to draft" }).click();
  // The seller's page has not been reloaded. The note arrives there, and the bio can be edited
  // again.
  await expect(page.getByText("Zemora sent this back: What do you sell?")).toBeVisible();
  await page.getByLabel("Bio — about your store").fill("Mugs and skincare from Osaka.");
  await page.getByRole("button", { name: "Review & Submit" }).click();
  await page.getByRole("button", { name: "Submit for Review" }).click();
  // Staff have not reloaded their list either. The click waits until the entry offers its review
  // button.
  await profile.getByRole("button", { name: "Review…" }).click();
  await profile.getByRole("button", { name: /^Approve/ }).click();
  // An approved profile has to leave the list of those waiting.
  await expect(profile).toHaveCount(0);
  await expect(page.getByText("Live — visible to customers")).toBeVisible();

  await page.getByRole("link", { name: "Overview", exact: true }).click();
  await page.getByRole("link", { name: "Add product" }).first().click();
  await page.getByLabel("Product title").fill("Vacuum Beer Mug");
  // "Category" is also part of "Subcategory", and Playwright refuses to act on two matches, hence
  // the first one.
  await page.getByLabel("Category").first().selectOption("Home & Living");
  await page.getByLabel("Subcategory").selectOption("Home Décor");
  await page.getByLabel("Condition").selectOption("New");
  await page.getByLabel("Product description").fill("Keeps a drink cold for six hours.");
  await page.getByLabel("or choose files").setInputFiles(MUG);
  await page.getByLabel("This product comes in different colours or sizes").check();
  // The comma separates the colours, and each of them gets its own price and stock fields, which
  // the loop below fills in.
  await page.getByLabel("Colours (optional)").fill("Coral, Ivory");
  for (const [color, priceBdt] of [
    ["Coral", "4200"],
    ["Ivory", "3900"],
  ] as const) {
    await page.getByLabel(`Price for ${color}`).fill(priceBdt);
    await page.getByLabel(`Stock for ${color}`).fill("2");
  }
  await page.getByLabel("Availability district").fill("Dhaka");
  await page.getByRole("button", { name: "Submit for Review" }).click();
  await page.waitForURL(`**${sellerPaths.products}`);
  await expect(page.getByText("Awaiting Zemora approval")).toBeVisible();
  const editPath = await page.getByRole("link", { name: "Edit", exact: true }).getAttribute("href");
  // Takes the segment before the last, so a path that ends in "/abc/edit" gives "abc". The link
  // can be found without naming the product because this seller has just one.
  const productId = editPath?.split("/").at(-2) ?? "";

  const customer = await newPerson();
  await customer.goto(shopPaths.product(productId));
  // Until staff approve the product, even somebody who knows its address cannot put it in the
  // cart.
  await expect(customer.getByRole("button", { name: "Add to Cart" })).toHaveCount(0);
  await staff.goto("/admin/marketplace/products");
  const product = staff.getByRole("listitem").filter({ hasText: "Vacuum Beer Mug" });
  await product.getByRole("button", { name: "Review…" }).click();
  await product.getByLabel("Why it is rejected").fill("Is it sold without the beer?");
  await product.getByRole("button", { name: /^Reject/ }).click();
  await expect(page.getByText("Zemora says: Is it sold without the beer?")).toBeVisible();
  // Staff see a rejected product again, whether it was changed or not.
  await page.getByRole("button", { name: "Resubmit for Review" }).click();
  await product.getByRole("button", { name: "Review…" }).click();
  await product.getByRole("button", { name: /^Approve/ }).click();
  await expect(page.getByText("Active — for sale")).toBeVisible();
  await customer.reload();
  // The colours differ in price, so the choice decides the amount: Coral costs 4,200, Ivory 3,900.
  await customer.getByRole("button", { name: /Coral/ }).click();
  await expect(customer.getByText("৳4,200").first()).toBeVisible();
  await expect(customer.getByRole("button", { name: "Add to Cart" })).toBeEnabled();
  await customer.getByRole("link", { name: "Shirin’s Japan", exact: true }).first().click();
  await expect(customer.getByRole("heading", { name: "Shirin’s Japan", level: 1 })).toBeVisible();
  await expect(customer.getByRole("link", { name: "Vacuum Beer Mug" })).toBeVisible();
  await customer.getByRole("button", { name: "About" }).click();
  // This is the second bio, the one that staff approved, not the one that they sent back.
  await expect(customer.getByText("Mugs and skincare from Osaka.")).toBeVisible();

  await page.goto(accountPaths.notifications);
  // One notice for each of these decisions, in the order in which staff made them above.
  for (const news of [
    "Seller access approved",
    "Your Zem Shop store is live",
    "Your product was not approved",
    "Your product is live",
  ]) {
    await expect(page.getByText(news).first()).toBeVisible();
  }

  await customer.goto(shopPaths.product(productId));
  await customer.getByRole("button", { name: /Coral/ }).click();
  await customer.getByRole("button", { name: "Buy Now" }).click();
  // The customer has looked around without an account until now, and is asked to sign in only
  // after choosing to buy.
  await signInHere(customer, PEOPLE.customer.email);
  await customer.getByRole("button", { name: "Apply WELCOME200" }).click();
  await expect(customer.getByText("−৳200").first()).toBeVisible();
  await placeOrder(customer);
  // 4,200 for the mug, less 200 for the coupon, makes 4,000. The remaining 80 is charged on top of
  // the goods.
  await expect(customer.getByText("Pay ৳4,080", { exact: true })).toBeVisible();
  // The amount has to equal the total just shown, and the customer then reports the same payment
  // code, so that the two can be matched.
  await pay(request, "9KX2FIRST1", 4_080);
  await reportPayment(customer, "9KX2FIRST1");
  await expect(customer.getByText(/^Payment confirmed/)).toBeVisible();

  await openOrder(page, "pack", /Vacuum Beer Mug/);
  await pack(page);
  // The courier is chosen between packing and shipping. The seller does all these steps on the
  // phone-sized page.
  await page.getByLabel("Courier", { exact: true }).selectOption("Hand delivery (Dhaka)");
  await ship(page);
  await deliver(page);

  const owner = await newPerson();
  await signIn(owner, PEOPLE.owner.email);
  await owner.goto(consolePaths.payouts);
  // The buyer can still return it, so the seller is paid later.
  await expect(owner.getByRole("row", { name: /Vacuum Beer Mug/ })).toContainText("৳4,280");
  // The owner's payout row says 4,280, which is the full 4,200 and the 80. The coupon does not
  // reduce what the seller gets, but she has to wait for it.
  await page.goto(sellerPaths.finance);
  await expect(page.getByRole("row", { name: /Vacuum Beer Mug/ })).toContainText(
    "On hold — can still be returned",
  );

  // A new seller pays no fee, and the coupon was Zemora's.
  await owner.goto(consolePaths.taliKhata);
  const sale = owner.getByRole("row", { name: /Vacuum Beer Mug/ });
  // Label and amount stand in the text without a space between them. The 4,000 is the price after
  // the coupon, without the 80.
  await expect(sale).toContainText("Customer paid৳4,000");
  // The customer paid 4,000 for goods that earn the seller 4,200, which leaves a loss of 200.
  await expect(sale).toContainText("Profit−৳200");
});

/*
 * Takes a new customer through a first purchase in WebKit, driven by a small helper of its own
 * instead of Playwright's page. Pressing Buy Now leads through registration and on to the order,
 * without looking for the product again.
 */
import { hasWebKit } from "../tools/webkit.mjs";
import { openWebKit } from "./webkit";
import { test } from "./zemora";

test("in Safari's engine, somebody buys a first time: registers, gives an address and orders", async ({
  site,
}) => {
  // Comes before the browser is started, so a machine without WebKit skips the test and doesn't
  // fail it.
  test.skip(!hasWebKit(), "WebKit is not installed here");
  const phone = await openWebKit(site.origin);
  try {
    await phone.open("/devivor/products/sample-mouse");
    await phone.press("Buy Now");
    await phone.press("Create an Account");
    await phone.write("Full name", "Ayesha Siddika");
    await phone.write("Email address", "ayesha@example.com");
    await phone.write("Password", "secret-7");
    await phone.write("Confirm password", "secret-7");
    await phone.press("I agree");
    await phone.press("Create Account");
    // The registration page has a field for the phone, too.
    await phone.see("Place your order");

    await phone.write("Phone", "01712345678");
    await phone.write("Division", "Dhaka");
    await phone.write("Area", "Dhanmondi");
    await phone.write("Street address", "House 12, Road 5");
    await phone.press("Add Address");
    await phone.press("Place your order");
    await phone.see("Order placed, thank you!");
  } finally {
    // Closes the browser even when a step fails.
    await phone.close();
  }
});

/*
 * Downloads an invoice as a customer and looks into the bytes of the PDF for its amount and
 * pictures. It also checks which web font the page has loaded for the Bengali letters.
 */
import { readFileSync } from "node:fs";
import { sampleOrderId } from "../backend/sample/order-progress";
import { PEOPLE } from "../backend/sample/people";
import { accountPaths } from "../src/base/paths";
import { expect, signIn, test } from "./zemora";

test("a customer keeps an invoice, with its Bengali letters", async ({ page }) => {
  await signIn(page, PEOPLE.customer.email);
  await page.goto(accountPaths.invoice(sampleOrderId("half paid", 0)));
  const number = await page.getByText(/^ZS-/).innerText();
  // The wait is set up before the click, so that a quick download isn't missed.
  const downloading = page.waitForEvent("download");
  await page.getByRole("button", { name: "Download PDF" }).click();
  const download = await downloading;
  expect(download.suggestedFilename()).toBe(`Zemora-Invoice-${number}.pdf`);
  // Latin-1 turns each byte into one character, so binary parts of the file can't spoil the
  // search.
  const pdf = readFileSync(await download.path(), "latin1");
  expect(pdf).toMatch(/^%PDF/);
  // Tj is the PDF operator that shows text. The amount can be found this way only while the page
  // content is stored uncompressed.
  expect(pdf).toContain("(Tk 6,200) Tj");
  // Without any picture the match is null, the length is undefined, and the check fails.
  expect(pdf.match(/\/Subtype \/Image/g)?.length).toBeGreaterThan(0);
  const letters = await page.evaluate(() =>
    [...document.fonts]
      .filter(({ family, status }) => family.includes("Variable") && status === "loaded")
      .map(({ family }) => family.replaceAll('"', "")),
  );
  // The list must match exactly: a second loaded face, even of the same family, would add an entry
  // and fail.
  expect(letters).toEqual(["Noto Sans Bengali Variable"]);
});

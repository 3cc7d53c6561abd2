import { cleanup, render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { signInWithEmailAndPassword } from "firebase/auth";
import { MemoryRouter } from "react-router";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { toCsv } from "../../lib/csv";
import { auth } from "../../platform/handles";
import { createShopProductDraft } from "../../shop/change-products";
import { SellerBulkUploadPage } from "./SellerBulkUploadPage";
import { templateRows } from "./template";

vi.mock("../../shop/change-products", async (load) => {
  const module = await load<typeof import("../../shop/change-products")>();
  return { ...module, createShopProductDraft: vi.fn(module.createShopProductDraft) };
});

await backend.accounts.create({ uid: "tanvir", email: "tanvir@example.com", password: "secret" });
backend.store.write((batch) => batch.set("v4Users/tanvir", { isSellerApproved: true }));

beforeEach(async () => {
  await signInWithEmailAndPassword(auth, "tanvir@example.com", "secret");
  render(<SellerBulkUploadPage />, {
    wrapper: ({ children }) => (
      <MemoryRouter initialEntries={["/seller/products/bulk"]}>{children}</MemoryRouter>
    ),
  });
});
afterEach(cleanup);

const HEADER = "title,category,condition,description,price,qty,area,product_code,color\n";
const upload = async (text: string, name = "goods.csv") =>
  userEvent.upload(await screen.findByLabelText(/max 5 MB/), new File([text], name));
const button = (name: RegExp | string) => screen.findByRole("button", { name });

test("a file becomes drafts, but for its rows with problems", async () => {
  await upload(
    `${HEADER}Lamp,Lighting,New,Paper.,900,2,Dhaka\nCup,Cookware,New,Blue.,free,1,Dhaka\nSocks,Socks,New,Wool.,300,4,Dhaka,S1,Red\n,,,,350,1,,s1,Blue\n`,
  );
  await screen.findByText("Price “free” must be a whole number of Taka above 0.");
  expect(screen.getByText("Row 4–5 · S1")).toBeDefined();
  expect(screen.getByText("৳300 – ৳350")).toBeDefined();

  await userEvent.click(await button("Create the 2 good products as drafts"));
  await screen.findByText("2 drafts created");
  const drafts = backend.store.find({ collection: "v4SellerProducts" }).map(({ data }) => data);
  expect(drafts).toHaveLength(2);
  expect(drafts.find(({ title }) => title === "Socks")).toMatchObject({
    sellerId: "tanvir",
    status: "draft",
    stock: 5,
    variantStock: { red___: 4, blue___: 1 },
  });
  await userEvent.click(await button("Upload another file"));
  await screen.findByText("Drop your file here, or tap to choose");
});

test("a file that is no list of products says why", async () => {
  await upload(toCsv(templateRows()));
  await screen.findByText(/^Only the example rows were found/);
  await upload("x".repeat(5 * 1024 * 1024 + 1));
  await screen.findByText("This file is larger than 5 MB. Split it into smaller files.");
  expect(screen.getByText(/^Only the example rows were found/)).toBeDefined();
  await upload("PK", "broken.xlsx");
  await screen.findByText("This file is not a valid Excel (.xlsx) file.");
  expect(screen.queryByText(/^Only the example rows were found/)).toBeNull();
});

test("a draft that can't be saved is named, and one without an answer is tried again", async () => {
  await upload(`${HEADER}Bowl,Cookware,New,Red.,90,1,Dhaka\nPot,Cookware,New,Big.,80,1,Dhaka\n`);
  const noAnswer = Object.assign(new Error("No answer"), { code: "unavailable" });
  vi.mocked(createShopProductDraft)
    .mockRejectedValueOnce(new Error("Not possible"))
    .mockRejectedValueOnce(noAnswer);
  await userEvent.click(await button("Create 2 products as drafts"));
  await screen.findByText("1 draft created");
  expect(screen.getByText("Bowl (row 2)")).toBeDefined();
  expect(screen.getByText(/^1 could not be saved/)).toBeDefined();
});

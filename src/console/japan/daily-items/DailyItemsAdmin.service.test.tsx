/*
 * Drives the daily items screen as staff would, and compares what it shows with what the backend's
 * store holds afterwards. Each test starts from the same three items, a draft, a published one and
 * an archived one, and from an account that may manage everything. Tests write to the store
 * directly to play a colleague or a shop. Screen and store catch up with each other
 * asynchronously, so results are mostly awaited. Drafts live in session storage, which is emptied
 * after each test.
 */
import { cleanup, fireEvent, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { type Plain, Time } from "../../../../backend/platform/values";
import { openDesk, SADIA_EMAIL, signInSadia } from "../../../../backend/testing/staff";
import { ALL_MANAGE_PERMISSIONS, NO_PERMISSIONS } from "../../../staff/rules";
import { DailyItemsAdmin } from "./DailyItemsAdmin";

// Runs once, before the tests. They share this sign-in and vary only the account's document in the
// store.
await signInSadia();

const LINK = "https://www.amazon.co.jp/dp/B0C7KX2M4T";
/**
 * The Swedish locale writes a date as YYYY-MM-DD in the local time zone. toISOString would give
 * the day in UTC, which at 02:00 in Dhaka is still yesterday.
 */
const TODAY = new Date().toLocaleDateString("sv-SE");

const stored = (id: string) => backend.store.get(`dailyItems/${id}`);
const all = () => backend.store.find({ collection: "dailyItems" });
/**
 * Writes everything in one batch; null stands for deleting the document.
 */
const set = (documents: Record<string, Plain | null>) =>
  backend.store.write((batch) => {
    for (const [path, data] of Object.entries(documents)) {
      if (data) batch.set(path, data);
      else batch.delete(path);
    }
  });

/**
 * A complete, published item; the second argument replaces single fields. images and imagePaths
 * run in parallel, so a test that changes the number of photos passes both.
 */
const item = (name: string, data: Plain = {}): Plain => ({
  name,
  link: LINK,
  priceJPY: 1_000,
  category: "stationery",
  condition: "new",
  active: true,
  showOnWebsite: true,
  status: "available",
  postDate: TODAY,
  images: ["/a.webp"],
  imagePaths: [""],
  addedAt: new Time(Date.now()),
  ...data,
});

beforeEach(() => {
  // The order matters. Everything left over is first marked for deletion, then the entries below
  // overwrite the marks of the items that should exist. After a test that changed "pen" and added
  // "many-0", pen is set anew and many-0 is deleted.
  set({
    ...Object.fromEntries(all().map(({ path }) => [path, null])),
    "adminUsers/sadia": { status: "active", permissions: ALL_MANAGE_PERMISSIONS },
    "dailyItems/ink": item("Ink", { status: "draft", review: "pending", showOnWebsite: false }),
    "dailyItems/pen": item("Pen"),
    "dailyItems/old": item("Old Brush", { active: false, postDate: "2025-01-01" }),
  });
});
afterEach(() => {
  // Unmounts the screen but leaves its drafts, so these are removed separately. Otherwise text
  // typed in one test would fill the form of the next.
  cleanup();
  sessionStorage.clear();
});

async function open() {
  openDesk("products", <DailyItemsAdmin />);
  // The platform first shows its cache from the previous test.
  await waitFor(() => {
    // The count alone proves little, since an earlier test may also have ended with three items.
    // Ink must be a draft again and Pen must have its old name.
    expect(screen.getByText("Showing 3 of 3 items")).toBeDefined();
    expect(row("Ink").getByRole("button", { name: "Publish" })).toBeDefined();
    expect(row("Pen")).toBeDefined();
  });
}

const press = async (name: string) => userEvent.click(await screen.findByRole("button", { name }));
/**
 * Finds a row by its checkbox. The name must match in full, so "Pen" doesn't find "Pen of Gold",
 * and after a rename the new name is needed. Throws if there is no such row, which makes waitFor
 * try again.
 */
const row = (name: string) =>
  within(screen.getByRole("checkbox", { name: `Select ${name}` }).closest("tr") as HTMLElement);
/**
 * Waits for the button, but not for the row, which must be there already.
 */
const pressIn = async (name: string, button: string | RegExp) =>
  userEvent.click(await row(name).findByRole("button", { name: button }));
const logged = () =>
  backend.store.find({ collection: "adminActivityLog" }).map(({ data }) => data.summary);

test("a pasted link is on the site a moment later, and names no colleague's address", async () => {
  await open();
  const add = screen.getByRole("button", { name: "Add Item" });
  expect(add).toHaveProperty("disabled", true);
  await userEvent.click(screen.getByLabelText("Product Link"));
  // The words before the link test that it is picked out of the text: the stored item below has
  // the bare link.
  await userEvent.paste(`Look: ${LINK}`);
  await waitFor(() => expect(add).toHaveProperty("disabled", false));
  // Nobody typed this price, so it shows that the page behind the link was read.
  expect(screen.getByLabelText("Price (¥)")).toHaveProperty("value", "12400");

  const name = screen.getByLabelText("Product Name");
  await userEvent.clear(name);
  await userEvent.type(name, "Gold Pen");
  await userEvent.click(add);
  await screen.findByText("Gold Pen added to rudar'u rovad.");
  expect(name).toHaveProperty("value", "");
  await screen.findByRole("checkbox", { name: "Select Gold Pen" });
  const added = all().find(({ data }) => data.name === "Gold Pen")?.data;
  expect(added).toMatchObject({ status: "available", active: true, addedBy: "sadia", link: LINK });
  // Searching the whole document as text finds the address in any field, however deeply nested.
  expect(JSON.stringify(added)).not.toContain(SADIA_EMAIL);
  await waitFor(() => expect(logged()).toContain('Item "Gold Pen" created'));
});

test("what somebody has typed stays when the page of the link has been read", async () => {
  await open();
  await userEvent.type(screen.getByLabelText("Product Name"), "Mine");
  await userEvent.click(screen.getByLabelText("Product Link"));
  await userEvent.paste(LINK);
  // Waiting for the price first proves that the page has been read. Without that, the check of the
  // name could pass too early.
  await waitFor(() => expect(screen.getByLabelText("Price (¥)")).toHaveProperty("value", "12400"));
  expect(screen.getByLabelText("Product Name")).toHaveProperty("value", "Mine");
});

test("an item whose answer was lost makes room for the next one", async () => {
  await open();
  await userEvent.type(screen.getByLabelText("Product Name"), "Brush");
  // The draft already contains the id under which the new item will be stored. Without a draft,
  // parsing the empty text throws and the test fails here.
  const { id } = JSON.parse(sessionStorage.getItem("zemora.draft.new pick /") ?? "").value;
  // Puts a finished item under that id, as if an earlier attempt had been saved without the screen
  // hearing of it.
  set({ [`dailyItems/${id}`]: item("Gold Pen") });
  await userEvent.type(screen.getByLabelText("Product Link"), "https://example.jp/brush");
  await userEvent.type(screen.getByLabelText("Price (¥)"), "900");
  await press("Add Item");
  await screen.findByText("Brush added to rudar'u rovad.");
  // The earlier item must not be overwritten, so Brush has to be stored under another id.
  expect(stored(id)?.name).toBe("Gold Pen");
  expect(all().map(({ data }) => data.name)).toContain("Brush");
});

test("a reload, as after a phone's camera, loses neither a new item nor one that is being edited", async () => {
  await open();
  await userEvent.type(screen.getByLabelText("Product Name"), "Brush");
  await pressIn("Pen", "Edit Pen");
  await userEvent.type(screen.getByLabelText("Price ¥"), "10005");
  // Only unmounts. Session storage stays as it is, just as in a reload, so the drafts must come
  // from there.
  cleanup();
  openDesk("products", <DailyItemsAdmin />);
  expect(await screen.findByLabelText("Price ¥")).toHaveProperty("value", "10005");
  expect(screen.getByLabelText("Product Name")).toHaveProperty("value", "Brush");
  await press("Save");
  await waitFor(() => expect(stored("pen")?.priceJPY).toBe(10_005));
});

test("one step leads from each status to the next, and others see it", async () => {
  await open();
  await pressIn("Ink", "Publish");
  await waitFor(() =>
    expect(stored("ink")).toMatchObject({
      status: "available",
      showOnWebsite: true,
      review: "approved",
    }),
  );
  // The row now offers the next step, because publishing has made the draft available.
  await pressIn("Ink", "Sold");
  await waitFor(() => expect(stored("ink")).toMatchObject({ status: "sold", soldBy: "manual" }));
  await pressIn("Ink", "Undo");
  // Undo must also clear the details of the sale, not just set the status back.
  await waitFor(() =>
    expect(stored("ink")).toMatchObject({ status: "available", soldAt: null, soldBy: null }),
  );
  // Publishing switched the item on for the website, so one click switches it off.
  await userEvent.click(row("Ink").getByRole("switch"));
  await waitFor(() => expect(stored("ink")?.showOnWebsite).toBe(false));

  // Replaces the document from outside the screen; the new name must appear without a reload.
  set({ "dailyItems/pen": item("Pen of a colleague") });
  await screen.findByRole("checkbox", { name: "Select Pen of a colleague" });
});

test("the second half of a double click sells nothing", async () => {
  await open();
  await pressIn("Ink", "Publish");
  await waitFor(() => expect(stored("ink")?.showOnWebsite).toBe(true));
  // A browser reports detail 2 for the second click of a double click. After Publish, the button
  // in that place can already be Sold, so this click would sell the item.
  fireEvent.click(await row("Ink").findByRole("button", { name: "Sold" }), { detail: 2 });
  // Writes are stored in order, so this one comes last.
  await userEvent.click(row("Ink").getByRole("switch"));
  await waitFor(() => expect(stored("ink")?.showOnWebsite).toBe(false));
  expect(stored("ink")?.status).toBe("available");
});

test("an item is edited in its row, and an incomplete one is refused there", async () => {
  await open();
  await pressIn("Pen", "Edit Pen");
  const price = screen.getByLabelText("Price ¥");
  await userEvent.clear(price);
  await press("Save");
  await screen.findByText("Link, name and price are required.");
  // Typed with a comma, as people write it; the store must receive the number 2500.
  await userEvent.type(price, "2,500");
  await press("Save");
  await waitFor(() => expect(stored("pen")).toMatchObject({ priceJPY: 2_500, postDate: TODAY }));
  // A successful save closes the editor and takes the earlier error away with it.
  await waitFor(() => expect(screen.queryByLabelText("Price ¥")).toBeNull());
  expect(screen.queryByText("Link, name and price are required.")).toBeNull();
});

test("what changes while an item is edited stays, unless staff have typed something else", async () => {
  await open();
  await pressIn("Pen", "Edit Pen");
  await userEvent.type(screen.getByLabelText("Name"), " of Gold");
  // Meanwhile the shop raises the price, and a colleague changes the photos.
  const images = ["/b.webp", "/c.webp"];
  set({ "dailyItems/pen": item("Pen", { priceJPY: 1_200, images, imagePaths: ["", ""] }) });
  // Nobody has touched the price field, so it follows the store from 1000 to 1200, while the typed
  // name stays.
  await waitFor(() => expect(screen.getByLabelText("Price ¥")).toHaveProperty("value", "1200"));
  await press("Save");
  await waitFor(() =>
    expect(stored("pen")).toMatchObject({ name: "Pen of Gold", priceJPY: 1_200, images }),
  );

  await screen.findByRole("checkbox", { name: "Select Pen of Gold" });
  await pressIn("Pen of Gold", "Edit Pen of Gold");
  await userEvent.type(screen.getByLabelText("Name"), "!");
  // Changes only the name, the very field being edited, so the conflict is about that field alone.
  backend.store.write((batch) => batch.update("dailyItems/pen", { name: "Silver Pen" }));
  await press("Save");
  await press("Keep mine: Name");
  // Choosing a side settles the conflict but writes nothing; only the next Save does.
  expect(stored("pen")?.name).toBe("Silver Pen");
  await press("Save");
  await waitFor(() => expect(stored("pen")?.name).toBe("Pen of Gold!"));
});

test("selected items are changed together, in view or not; publishing brings archived ones back", async () => {
  await open();
  await userEvent.click(screen.getByRole("checkbox", { name: "Select all visible" }));
  // Leaves just Old Brush in view while all three items stay selected. This shows that the
  // selection doesn't depend on the search.
  await userEvent.type(screen.getByLabelText("Search by name"), "brush");
  expect(screen.getByText("Showing 1 of 1 item (3 total)")).toBeDefined();
  expect(screen.getByText("3 selected")).toBeDefined();
  // Rows can have a Publish button of their own, so the search is limited to the selection bar.
  const bar = within(screen.getByText("3 selected").parentElement as HTMLElement);
  await userEvent.click(bar.getByRole("button", { name: "Publish" }));
  await waitFor(() => expect(screen.queryByText("3 selected")).toBeNull());
  for (const id of ["ink", "pen", "old"]) {
    expect(stored(id)).toMatchObject({ status: "available", active: true, showOnWebsite: true });
  }
  await waitFor(() => expect(logged()).toContain("3 item(s) published"));
});

test("the cheapest item is the one with today's lowest price", async () => {
  // The two prices rank the items in opposite ways: Pen costs less in yen (1000 against 2000), Ink
  // has the lower stored taka total (900 against 5000). Sorting by the stored total would put Ink
  // first and fail the test.
  set({
    "dailyItems/ink": item("Ink", { priceJPY: 2_000, totalBDT: 900 }),
    "dailyItems/pen": item("Pen", { priceJPY: 1_000, totalBDT: 5_000 }),
    "dailyItems/old": null,
  });
  // Doesn't use open(), which waits for three items; here there are two, and the order comes from
  // the address.
  openDesk("products", <DailyItemsAdmin />, "/?sort=price_asc");
  const names = () =>
    screen.queryAllByRole("checkbox", { name: /^Select (Ink|Pen)/ }).map((box) => box.ariaLabel);
  await waitFor(() => expect(names()).toEqual(["Select Pen", "Select Ink"]));
});

test("nothing is deleted before staff have agreed", async () => {
  // Returning false plays a member of staff who cancels the question.
  const confirm = vi.spyOn(window, "confirm").mockReturnValue(false);
  await open();
  await pressIn("Pen", "Delete Pen");
  expect(confirm).toHaveBeenCalledWith('Delete "Pen"? This cannot be undone.');
  expect(stored("pen")).not.toBeNull();
  confirm.mockReturnValue(true);
  await pressIn("Pen", "Delete Pen");
  await waitFor(() => expect(stored("pen")).toBeNull());
});

test("old items are archived after a question with their number, however many they are", async () => {
  const many = Array.from({ length: 520 }, (_, at) => [
    `dailyItems/many-${at}`,
    item(`Many ${at}`, { postDate: "2025-01-01" }),
  ]);
  const confirm = vi.spyOn(window, "confirm").mockReturnValue(false);
  await open();
  // The only old item is archived already, so there is nothing to do and nothing to ask.
  await press("Archive old items");
  await screen.findByText("No old items to archive — pool is already fresh.");
  expect(confirm).not.toHaveBeenCalled();

  set(Object.fromEntries(many));
  await press("Archive old items");
  // Before the first question there is no last call; the check then fails and waitFor repeats it.
  await waitFor(() => expect(confirm.mock.lastCall?.[0]).toContain("520 old item(s)"));
  expect(stored("many-0")?.active).toBe(true);
  confirm.mockReturnValue(true);
  await press("Archive old items");
  await screen.findByText("Archived 520 old item(s).");
  // Ink and Pen stay because they are dated today; Old Brush was inactive from the start.
  expect(
    all()
      .filter(({ data }) => data.active)
      .map(({ data }) => data.name),
  ).toEqual(["Ink", "Pen"]);
});

test("who may only look can change nothing", async () => {
  const permissions = { ...NO_PERMISSIONS, products: "view" };
  set({ "adminUsers/sadia": { status: "active", permissions } });
  await open();
  // The permissions may arrive after the first render, so the test waits until the form is locked
  // before it looks at the rest.
  await waitFor(() =>
    expect(screen.getByLabelText("Product Name").closest("fieldset")).toHaveProperty(
      "disabled",
      true,
    ),
  );
  await userEvent.click(row("Ink").getByRole("checkbox"));
  const names = [/^(Publish|Sold|Undo)$/, /^(Edit|Delete)/, "Archive old items", "Mark Sold"];
  for (const name of names) {
    // getAllByRole throws if no button has the name, so a missing button can't pass as a disabled
    // one.
    for (const button of screen.getAllByRole("button", { name })) {
      expect(button).toHaveProperty("disabled", true);
    }
  }
  expect(row("Ink").getByRole("switch")).toHaveProperty("disabled", true);
});

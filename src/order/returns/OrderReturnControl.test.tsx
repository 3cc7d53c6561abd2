/*
 * Plays the buyer's side of a return through the rendered control: asking, coming back to a
 * half-filled form, and withdrawing. The calls that request, update, follow and upload are mocked,
 * so each test decides what they answer and checks what they were given. `keptFiles` replaces the
 * photo store and outlives a single render, which lets one test unmount the page and find its
 * photos again. Texts are matched in English, and the signed-in user is the `buyer` that
 * `delivered` puts on its orders.
 */
import { cleanup, render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { afterEach, beforeEach, expect, it, test, vi } from "vitest";
import type { DraftFile } from "../../lib/draft-files";
import { Refused } from "../../lib/result";
import { DAY_MS } from "../../lib/time";
import { uploadListingImage } from "../../platform/upload-images";
import { requestV4Return, updateV4Return } from "../change-return";
import { useV4Return } from "../live-returns";
import { toOrder } from "../order";
import { toReturnRequest } from "../return-request";
import { OrderReturnControl } from "./OrderReturnControl";

vi.mock("../change-return", () => ({ requestV4Return: vi.fn(), updateV4Return: vi.fn() }));
vi.mock("../live-returns", () => ({ useV4Return: vi.fn() }));
vi.mock("../../platform/session", () => ({ useAuthUser: () => ({ user: { uid: "buyer" } }) }));
vi.mock("../../lib/photos", async (original) => ({
  ...(await original<object>()),
  // Hands the file back as it is, so its name still shows up in the address that the mocked upload
  // returns.
  readablePhoto: async (file: File) => file,
}));
/** Stands in for the browser's database, which tests don't have. */
const keptFiles = new Map<string, readonly DraftFile[]>();
vi.mock("../../lib/draft-files", async (original) => ({
  ...(await original<object>()),
  // `Map.set` returns the map, so `!!` makes this resolve to true, as a successful save.
  saveDraftFiles: async (name: string, files: readonly DraftFile[]) => !!keptFiles.set(name, files),
  readDraftFiles: async (name: string) => keptFiles.get(name) ?? [],
}));
vi.mock("../../platform/upload-images", async (original) => ({
  ...(await original<object>()),
  uploadListingImage: vi.fn(),
}));

/**
 * With `applyAccept` on, user-event would itself drop files that the input doesn't accept. Turned
 * off, the PDF below gets through to the form's own filter.
 */
const user = userEvent.setup({ applyAccept: false });

/**
 * Delivered 6.5 days ago by the real clock: half a day of the 7 is left, which the page rounds up
 * to "1 day left to ask".
 */
const delivered = (changes: object = {}) =>
  toOrder("o1", {
    kind: "shop",
    status: "delivered",
    buyerId: "buyer",
    tracking: { deliveredAt: Date.now() - 6.5 * DAY_MS },
    ...changes,
  });

const photo = (name: string, type = "image/jpeg") => new File(["x"], name, { type });
const alertText = async () => (await screen.findByRole("alert")).textContent;

beforeEach(() => {
  vi.mocked(requestV4Return).mockResolvedValue({ ok: true, data: { ok: true } });
  // The address is built from the file name, so an expected `photos` list proves both which photos
  // were sent and their order.
  vi.mocked(uploadListingImage).mockImplementation(async (_uid, { name }) => `kept/${name}`);
});
afterEach(cleanup);

it("asks for all that the seller has to know, then sends it", async () => {
  const { rerender } = render(<OrderReturnControl order={delivered()} />);
  expect(document.body.textContent).toContain("1 day left to ask");
  await user.click(screen.getByRole("button", { name: /Return \/ refund/ }));
  const send = await screen.findByRole("button", { name: "Send return request" });

  // From here each press uncovers the next missing part, since the form reports one problem at a
  // time.
  await user.click(send);
  expect(await alertText()).toBe("Choose what went wrong.");
  await user.selectOptions(screen.getByLabelText("What went wrong?"), "Arrived damaged");
  // Trimmed, this is "it broke" with 8 characters, too short for the minimum of 10. Typing "in
  // two" after the trailing space makes it "it broke in two", which has 15.
  await user.type(screen.getByLabelText("Describe the problem"), " it broke ");
  await user.click(send);
  expect(await alertText()).toContain("at least 10 characters");
  await user.type(screen.getByLabelText("Describe the problem"), "in two");
  await user.click(send);
  expect(await alertText()).toBe("Add at least one photo of the item.");

  const seven = Array.from({ length: 7 }, (_, at) => photo(`${at}.jpg`));
  // The PDF is dropped before the limit is applied, so 0.jpg to 4.jpg fill all five places.
  // Removing 1, 2 and 3 then leaves 0 and 4, the two addresses expected below.
  await user.upload(screen.getByLabelText(/^Photos/), [photo("bill.pdf", "text/pdf"), ...seven]);
  expect(screen.getByLabelText(/^Photos \(5\/5\)/)).toHaveProperty("disabled", true);
  for (const name of ["1.jpg", "2.jpg", "3.jpg"]) {
    await user.click(screen.getByRole("button", { name: `Remove ${name}` }));
  }

  // Rejects only the next upload. The press after that falls back to the implementation from
  // `beforeEach` and uploads both photos.
  vi.mocked(uploadListingImage).mockRejectedValueOnce(new Refused("Too large."));
  await user.click(send);
  expect(await alertText()).toBe("Too large.");
  expect(requestV4Return).not.toHaveBeenCalled();

  await user.click(send);
  expect(requestV4Return).toHaveBeenCalledWith({
    orderId: "o1",
    reason: "damaged",
    details: "it broke in two",
    photos: ["kept/0.jpg", "kept/4.jpg"],
  });
  // The order still has no `returnStatus` here, so the form has to disappear because its draft was
  // cleared, not because the order changed.
  expect(screen.queryByRole("button", { name: "Send return request" })).toBeNull();

  const showAnswer = vi.fn();
  Element.prototype.scrollIntoView = showAnswer;
  // With no live request yet, the control has to show the status that the order itself carries.
  vi.mocked(useV4Return).mockReturnValue({
    value: null,
    loading: false,
    failed: false,
    retry: vi.fn(),
  });
  // A rerender, not a new render: the control must keep its memory of having just sent the form,
  // or the answer would get neither focus nor scrolling.
  rerender(<OrderReturnControl order={delivered({ returnStatus: "requested" })} />);
  expect(document.activeElement?.textContent).toMatch(/^Return: /);
  expect(showAnswer).toHaveBeenCalledOnce();
});

it("has text and photos again after the phone has unloaded the page", async () => {
  render(<OrderReturnControl order={delivered()} />);
  await user.click(screen.getByRole("button", { name: /Return \/ refund/ }));
  await user.selectOptions(await screen.findByLabelText("What went wrong?"), "Arrived damaged");
  await user.type(screen.getByLabelText("Describe the problem"), "It broke in two");
  await user.upload(screen.getByLabelText(/^Photos/), photo("front.jpg"));
  // Unmounts without pressing Cancel or Send, so only what the draft has stored can come back.
  cleanup();

  const { rerender } = render(<OrderReturnControl order={delivered()} />);
  // The stored photos are read asynchronously. Waiting for the first one makes sure that the
  // second is added to it.
  await screen.findByRole("button", { name: "Remove front.jpg" });
  await user.upload(screen.getByLabelText(/^Photos/), photo("back.jpg"));
  await user.click(screen.getByRole("button", { name: "Send return request" }));
  expect(requestV4Return).toHaveBeenCalledWith({
    orderId: "o1",
    reason: "damaged",
    details: "It broke in two",
    photos: ["kept/front.jpg", "kept/back.jpg"],
  });
  expect([...keptFiles.values()].flat()).toEqual([]);
  // Another order starts with an empty form.
  rerender(<OrderReturnControl key="o2" order={{ ...delivered(), id: "o2" }} />);
  await user.click(screen.getByRole("button", { name: /Return \/ refund/ }));
  expect(await screen.findByLabelText("Describe the problem")).toHaveProperty("value", "");
});

test.each([
  ["another's order", { buyerId: "rafi" }],
  ["an order on its way", { status: "shipped" }],
])("stays away from %s", (_what, changes) => {
  const { container } = render(<OrderReturnControl order={delivered(changes)} />);
  expect(container.innerHTML).toBe("");
});

it("says where a return stands, and lets its buyer withdraw it while it is open", async () => {
  vi.mocked(updateV4Return).mockResolvedValue({ ok: false, reason: "It has moved on." });
  // Builds what the live hook returns, with the request in a chosen status and a history whose
  // only note is the seller's.
  const request = (status: string) => ({
    value: toReturnRequest("o1", {
      status,
      history: [
        { by: "buyer", status: "requested" },
        { by: "seller", status: "zemora_review", note: "It was whole." },
      ],
    }),
    loading: false,
    failed: false,
    retry() {},
  });
  vi.mocked(useV4Return).mockReturnValue(request("zemora_review"));
  // The order still says "requested" while the live request says "zemora_review"; the live one has
  // to win.
  const order = delivered({ returnStatus: "requested" });
  const { rerender } = render(<OrderReturnControl order={order} />);
  expect(document.body.textContent).toContain("Return: Zemora is reviewing");
  expect(document.body.textContent).toContain("Seller: “It was whole.”");
  await user.click(screen.getByRole("button", { name: "Withdraw return request" }));
  expect(await alertText()).toContain("only once");
  // The first press only brings up the question. Nothing may be sent until the buyer confirms.
  expect(updateV4Return).not.toHaveBeenCalled();
  await user.click(screen.getByRole("button", { name: "Yes, withdraw it" }));
  expect(updateV4Return).toHaveBeenCalledWith("o1", "cancel");
  expect(await alertText()).toBe("It has moved on.");

  // Only the live status changes, and that alone must take the withdraw button away.
  vi.mocked(useV4Return).mockReturnValue(request("approved"));
  rerender(<OrderReturnControl order={order} />);
  expect(screen.queryByRole("button")).toBeNull();
});

/*
 * Tests the calculator as a visitor uses it: typing prices, pasting links and asking for a
 * quotation. Most cases read example shop pages through the normal link reader, while the one on
 * late answers replaces the worker call to control timing. Each test opens a fresh form in a
 * memory router, and a small helper prints the current address so that navigation can be checked.
 */
import { cleanup, render, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { MemoryRouter, useLocation } from "react-router";
import { afterEach, expect, test, vi } from "vitest";
import { asRecord } from "../../../lib/records";
import * as worker from "../../../platform/worker";
import { ProxyPriceCalculator } from "./ProxyPriceCalculator";

const CAMERA = "https://jp.mercari.com/item/m38412075561";
const SOLD = "https://jp.mercari.com/item/m71504429037";
const UNPRICED = "https://www.yodobashi.com/product/100000001007120345/";

/**
 * Shows path and query as text, because a memory router leaves the browser's own address
 * unchanged.
 */
const Address = () => {
  const { pathname, search } = useLocation();
  return <p data-testid="address">{pathname + search}</p>;
};

function open() {
  render(
    <MemoryRouter>
      <ProxyPriceCalculator />
      <Address />
    </MemoryRouter>,
  );
}

const link = () => screen.getByRole("textbox", { name: /product link/ });
const price = () => screen.getByRole<HTMLInputElement>("textbox", { name: /Price in the shop/ });
const kind = () => screen.getByRole<HTMLSelectElement>("combobox", { name: "Kind of item" });
/**
 * Unlike the three lookups above, this one returns a promise and must be awaited.
 */
const order = () => screen.findByRole("button", { name: /get my quotation/ });

/**
 * Clears the field first, so that the new link replaces the old one, and clicks it because a paste
 * goes to the focused element.
 */
async function paste(text: string) {
  await userEvent.clear(link());
  await userEvent.click(link());
  await userEvent.paste(text);
}

afterEach(cleanup);

test("a price is worked out from the start, however it is typed", async () => {
  open();
  await screen.findByText("Total in Bangladesh");
  // Reads the whole row, label and amount together, and looks it up again at each call because the
  // row disappears while there is no price.
  const total = () => screen.getByText("Total in Bangladesh").parentElement?.textContent;
  // The form starts at 10000 yen, so this is the total that both typed forms of that number must
  // reproduce.
  const standard = total();
  await userEvent.clear(price());
  expect(screen.getByText("Paste a link or type the price in yen.")).toBeDefined();
  await userEvent.type(price(), "¥10,000");
  expect(total()).toBe(standard);
  await userEvent.clear(price());
  // The same 10000 in Bengali digits.
  await userEvent.type(price(), "১০০০০");
  expect(total()).toBe(standard);
});

test("a link gives its price and its kind for as long as it is there", async () => {
  open();
  await order();
  await paste(CAMERA);
  // 10000 is the starting value, so any other value shows that the link's price has arrived.
  await waitFor(() => expect(price().value).not.toBe("10000"));
  expect(kind().value).toBe("camera_body");
  expect(screen.getAllByText(/HOSHINO R40/)).not.toHaveLength(0);

  await paste(SOLD);
  expect(await screen.findByText(/^Sold out on the shop/)).toBeDefined();
  await userEvent.clear(price());
  await userEvent.type(price(), "7700");
  // This page has no price, so the 7700 typed by hand must survive the reading.
  await paste(UNPRICED);
  expect(await screen.findByText(/^Price not shown on that page/)).toBeDefined();
  expect(price().value).toBe("7700");
  await paste("https://shop.example/nothing");
  expect(await screen.findByText(/^We couldn’t read that page/)).toBeDefined();

  // An empty field no longer holds the link, so its message goes at once, with no new request.
  await userEvent.clear(link());
  expect(screen.queryByText(/^We couldn’t read that page/)).toBeNull();
});

// Here the reader refuses the item itself. The form then shows the reason, removes the whole quote
// box and disables the button, although a price is still in the field.
test("what nobody may bring has no price here, and can't be ordered", async () => {
  open();
  await order();
  await paste("https://item.rakuten.co.jp/matsuri-toys/hanabi-40/");
  expect(await screen.findByText(/^Fireworks can’t be brought into Bangladesh/)).toBeDefined();
  expect(screen.queryByText("Total in Bangladesh")).toBeNull();
  expect(await order()).toHaveProperty("disabled", true);
});

test("only the last link's answer counts, and none once its link is gone", async () => {
  // Holds one resolver per link, so the test can answer the requests in any order it likes.
  const answers: Record<string, () => void> = {};
  vi.spyOn(worker, "callWorker").mockImplementation(
    (_path, request) =>
      new Promise((resolve) => {
        const text = String(asRecord(request?.body).text);
        const data = { title: text, priceJpy: text.length, categoryPath: [], images: [] };
        const found = { ...data, description: "", available: true };
        answers[text] = () => resolve({ ok: true, data: found } as never);
      }),
  );
  open();
  await order();
  await paste("https://a.example/first");
  await paste("https://a.example/2");
  await waitFor(() => expect(Object.keys(answers)).toHaveLength(2));
  answers["https://a.example/2"]?.();
  await waitFor(() => expect(price().value).toBe("19"));
  // The older request answers last and must be dropped, because a newer link has been read since.
  answers["https://a.example/first"]?.();
  await paste("https://a.example/third");
  await waitFor(() => expect(Object.keys(answers)).toHaveLength(3));
  // The third link is still the latest one read, so only the check of the field's present text can
  // stop its price from being filled in.
  await userEvent.clear(link());
  answers["https://a.example/third"]?.();
  // Nothing signals that an update did not happen, so the test allows 50 ms for a wrong one to
  // show.
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(price().value).toBe("19");
});

// A link wins over the price and is sent without its surrounding spaces, so 500 is ignored. Words
// that are no link fall back to the price, with "12,800" sent as 12800. A price that can't be
// parsed adds no query.
test.each([
  ["a link", ` ${CAMERA} `, "500", `?url=${encodeURIComponent(CAMERA)}`],
  ["a price", "a camera", "12,800", "?jpy=12800"],
  ["nothing", "", "free", ""],
])("the quotation begins with %s", async (_what, typedLink, typedPrice, query) => {
  open();
  await order();
  if (typedLink) await userEvent.type(link(), typedLink);
  await userEvent.clear(price());
  await userEvent.type(price(), typedPrice);
  await userEvent.click(await order());
  expect(screen.getByTestId("address").textContent).toBe(`/zavovado/request${query}`);
});

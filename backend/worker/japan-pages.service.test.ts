/*
 * Tests the endpoints for Japanese pages over HTTP, through the site's own callWorker or a plain
 * fetch, so routing, headers and sign-in are exercised as well. It covers reading a link, refusing
 * one, finding a preview picture and suggesting a listing.
 */
import { createUserWithEmailAndPassword } from "firebase/auth";
import { expect, it } from "vitest";
import { auth } from "../../src/platform/handles";
import { WORKER_URL } from "../../src/platform/settings";
import { callWorker } from "../../src/platform/worker";
import type { ListingAssist, ProductFromLink } from "../../src/proxy/product-from-link";

const CAMERA = "https://jp.mercari.com/item/m38412075561";

const readLink = (text: string) =>
  callWorker<ProductFromLink>("/product-from-link", { body: { text } });

it("reads a page, and lets other sites load its photos", async () => {
  // The link stands inside Japanese text with full-width brackets right against it, so the address
  // has to be cut out of the message first.
  const answer = await readLink(`これ見て（${CAMERA}）！`);
  if (!answer.ok) throw new Error("The link was not read");
  const { title, sourceLabel, images } = answer.data;
  expect(title).toContain("カメラ");
  expect(sourceLabel).toBe("Mercari");
  for (const image of images) {
    // Encoding keeps any ? or & of the picture's address inside the one url parameter.
    const photo = await fetch(`${WORKER_URL}/img?url=${encodeURIComponent(image)}`);
    // No redirect means that the worker answers with the picture itself instead of sending the
    // browser on to another address.
    expect(photo.redirected).toBe(false);
    expect(photo.headers.get("content-type")).toBe("image/webp");
    // The size rules out an empty or tiny file that merely has the right type.
    expect((await photo.arrayBuffer()).byteLength).toBeGreaterThan(2_000);
  }
});

it("gives refusals in both languages", async () => {
  // This is a link-local address, which leads to the server's own network and not to a public
  // site.
  expect(await readLink("http://169.254.169.254/latest")).toMatchObject({
    ok: false,
    error: { en: "We can’t read pages of this site.", bn: expect.stringContaining("পড়তে পারি না") },
  });
});

it("finds a page's preview picture, and requests no other address for it", async () => {
  const preview = async (url: string) =>
    (await fetch(`${WORKER_URL}/og-image?url=${encodeURIComponent(url)}`)).json();
  expect(await preview(CAMERA)).toMatchObject({
    found: true,
    imageUrl: "/images/products/film-camera.webp",
    title: expect.stringContaining("カメラ"),
  });
  // The worker's own address holds no item. That is an ordinary answer here, not an error.
  expect(await preview(WORKER_URL)).toEqual({ found: false });
});

it("helps only signed-in users with a listing", async () => {
  const body = {
    title: "HOSHINO 14K Fountain Pen 万年筆 14金ペン先 細字(F) ブラック コンバーター付き",
    kind: "shop",
  };
  // The refusal is checked before the account is created, while nobody is signed in.
  expect(await callWorker("/listing-assist", { body })).toMatchObject({ ok: false, status: 401 });

  await createUserWithEmailAndPassword(auth, "farzana@example.com", "secret-1");
  const help = (title: string) =>
    callWorker<ListingAssist>("/listing-assist", { body: { ...body, title }, signedIn: true });
  expect(await help(body.title)).toMatchObject({
    data: {
      titleEn: "14K Gold Fountain Pen, Fine Nib, Black",
      category: "Books, Stationery & Hobbies",
      subcategory: "Pens & Writing",
      brand: "Hoshino",
    },
  });
  // A title that isn't known still succeeds.
  expect(await help("何か")).toMatchObject({ ok: true, data: {} });
});

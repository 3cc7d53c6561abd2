/*
 * Checks what a message bubble shows and where its links lead. Each case starts from a raw stored
 * record and runs through the real conversion, so the conversion and the bubble are tested
 * together.
 */
import { cleanup, render, screen } from "@testing-library/react";
import { afterEach, expect, test } from "vitest";
import { toInboxMessage } from "../../../../chat/inbox/inbox-message";
import { InboxMessageBubble } from "./InboxMessageBubble";

// The queries search the whole document, so a bubble left from an earlier test would add its links
// and prices.
afterEach(cleanup);

/**
 * Starts from an incoming customer message; the given fields override the defaults. The time has a
 * fixed +06:00 offset, so the expected clock text is 14:03 whatever the machine's time zone.
 */
const show = (fields: object, quote = "") => {
  const message = toInboxMessage({
    id: "message",
    data: () => ({
      dir: "in",
      by: "customer",
      at: Date.parse("2027-01-05T14:03+06:00"),
      ...fields,
    }),
  });
  return render(<InboxMessageBubble message={message} quote={quote} />).container;
};

const links = () => screen.queryAllByRole("link").map((link) => link.getAttribute("href"));

test("outsiders' addresses lead to the web or nowhere", () => {
  const evil = "javascript:alert(1)";
  const card = { id: "kettle", title: "Kettle", priceBdt: 900 };
  show({
    text: `${evil} and https://example.com/kettle`,
    attachments: [
      { type: "image", url: evil },
      { type: "image", url: "https://cdn.example/photo.jpg" },
    ],
    cards: [
      { ...card, url: evil, image: evil },
      { ...card, id: "own", url: "/devivor/products/kettle" },
    ],
  });
  // In page order: picture, link in the text, card. The script address was put in the text, an
  // attachment, a card link and a card image, and none of them becomes a link. The relative
  // address gets the page's origin.
  expect(links()).toEqual([
    "https://cdn.example/photo.jpg",
    "https://example.com/kettle",
    `${location.origin}/devivor/products/kettle`,
  ]);
  // The card without a usable link must still be drawn with its price.
  expect(screen.getAllByText("৳900")).toHaveLength(2);
});

// textContent joins elements without spaces, hence "YesAI".
test.each([
  [{ dir: "out", by: "ai", text: "Yes" }, "YesAI · 14:03"],
  [{ dir: "out", by: "staff", byName: "Mitu", text: "Yes" }, "YesMitu · 14:03"],
  [
    { dir: "out", by: "staff", text: "Yes", status: "failed", error: "Too late" },
    "YesTeam · 14:03 · not sent — Too late",
  ],
  [{ text: "This?", imageNote: "a red bag" }, "This?AI sees: a red bag14:03"],
  [{ dir: "out", by: "staff", text: "Call her", status: "note" }, "Call her · 14:03"],
  [
    {
      dir: "out",
      by: "ai",
      text: "[Product cards] 1",
      cards: [{ title: "Kettle", priceBdt: 900 }],
    },
    "Product cardsKettle৳900AI · 14:03",
  ],
])("%j reads %j", (fields, text) => {
  expect(show(fields).textContent).toBe(text);
});

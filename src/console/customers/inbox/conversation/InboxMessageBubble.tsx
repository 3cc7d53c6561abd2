/*
 * Draws one message of a conversation, as a bubble with a caption or, for a note, as a centred
 * line. Inside the bubble come the quote, pictures, text and product cards, in that order. Side
 * and border follow the direction, and colours follow the sender unless sending failed. Addresses
 * of pictures and cards come from the message, so they are resolved to web addresses first, and
 * one that can't be resolved gets no link or image.
 */
import { ImageOff } from "lucide-react";
import { memo } from "react";
import type { InboxMessage, MessageCard } from "../../../../chat/inbox/inbox-message";
import { linkifyText } from "../../../../chat/linkify";
import { formatDhakaClock } from "../../../../lib/dhaka-dates";
import { resolveHttpUrl } from "../../../../lib/links";
import { formatTakaRounded } from "../../../../lib/money";

type Style = { background: string; color: string; label: string };

/** Bubble colours and caption by sender. */
const MESSAGE_STYLES: Record<InboxMessage["by"], Style> = {
  customer: { background: "#FFFFFF", color: "#111827", label: "" },
  ai: { background: "#E3F1EE", color: "#0B3D37", label: "AI" },
  staff: { background: "#0F1115", color: "#FFFFFF", label: "Team" },
  bot: { background: "#F3F4F6", color: "#374151", label: "Old bot" },
  system: { background: "#EEF2FF", color: "#312E81", label: "Order update" },
};

/**
 * Replaces the sender's colours only; the caption still takes its label from the sender's entry.
 */
const FAILED = { background: "#FEF2F2", color: "#991B1B" };

/**
 * Text that stands in for a message made of cards. The bubble shows a plain title in its place.
 */
const CARDS_MARK = "[Product cards]";

type InboxMessageBubbleProps = {
  message: InboxMessage;
  /** The message that this one replies to. */
  quote: string;
};

/**
 * Skips rendering while the message is the same object and the quote the same text, so one new
 * message doesn't redraw the whole transcript.
 */
export const InboxMessageBubble = memo(function MessageBubble({
  message,
  quote,
}: InboxMessageBubbleProps) {
  const { dir, by, status, text, at, attachments, cards, imageNote } = message;
  // Returns before the bubble is built: a note shows its text and time, without a sender, pictures
  // or cards.
  if (status === "note") {
    return (
      <li className="py-1 text-center text-console-muted text-xs italic">
        {text} · {formatDhakaClock(at)}
      </li>
    );
  }
  const isOut = dir === "out";
  const { background, color } = status === "failed" ? FAILED : MESSAGE_STYLES[by];
  // Both conditions are needed. The mark without cards stays visible as ordinary text, and cards
  // with a text of their own keep that text.
  const isCards = cards.length > 0 && text.startsWith(CARDS_MARK);
  return (
    <li
      className={`flex max-w-[85%] flex-col gap-1 ${isOut ? "items-end self-end" : "self-start"}`}
    >
      <div
        className={`grid max-w-full grid-cols-1 gap-2 rounded-card px-3 py-2 ${isOut ? "" : "border border-line"}`}
        style={{ background, color }}
      >
        {quote && (
          <p className="line-clamp-2 border-current border-l-2 pl-2 opacity-75">↪ {quote}</p>
        )}
        {attachments.map(
          ({ type, url }) => type === "image" && url && <SentPicture key={url} address={url} />,
        )}
        {text && (
          <p className="whitespace-pre-wrap">{isCards ? "Product cards" : linkifyText(text)}</p>
        )}
        {cards.length > 0 && <Cards cards={cards} />}
      </div>
      {imageNote && <p className="text-console-muted text-xs">AI sees: {imageNote}</p>}
      <p className="text-console-muted text-xs tabular-nums">{timeLine(message)}</p>
    </li>
  );
});

/** Sender, time and delivery status. */
function timeLine({ dir, by, byName, at, status, error }: InboxMessage): string {
  // Incoming messages get no name, so their caption is just the time. For outgoing ones, the
  // member's own name wins over the general label: "Mitu · 14:03" instead of "Team · 14:03".
  const speaker = dir === "out" ? byName || MESSAGE_STYLES[by].label : "";
  const isLost = status === "failed";
  const time = [speaker, formatDhakaClock(at), isLost && "not sent"].filter(Boolean).join(" · ");
  // The error is added only to a failed message; on any other status it is ignored.
  return isLost && error ? `${time} — ${error}` : time;
}

/** Opens in a new tab, where a screenshot is readable. */
function SentPicture({ address }: { address: string }) {
  // The page's origin is the base for relative addresses. Without a usable result nothing is
  // drawn, so neither the link nor the image request uses the raw address.
  const url = resolveHttpUrl(address, location.origin);
  if (!url) return null;
  return (
    <a href={url} target="_blank" rel="noopener noreferrer">
      <img
        src={url}
        alt="Sent by the customer"
        loading="lazy"
        className="h-52 w-44 max-w-full rounded-[6px] bg-image-surface object-contain"
      />
    </a>
  );
}

const Cards = ({ cards }: { cards: MessageCard[] }) => (
  <ul className="zm-admin-scroll flex max-w-full gap-2 overflow-x-auto">
    {cards.map((card) => (
      <li key={card.id} className="w-32 shrink-0">
        <ProductCard {...card} />
      </li>
    ))}
  </ul>
);

function ProductCard({ url, image, title, priceBdt }: MessageCard) {
  // Link and image are resolved separately, as either can be missing: a card without a picture
  // gets an icon and can still be a link, and one without a page can still show its picture.
  const [page, picture] = [url, image].map((address) => resolveHttpUrl(address, location.origin));
  const card = (
    <>
      <span className="flex h-32 items-center justify-center bg-image-surface text-console-faint">
        {picture ? (
          <img src={picture} alt="" loading="lazy" className="size-full object-contain" />
        ) : (
          <ImageOff size={24} aria-hidden="true" />
        )}
      </span>
      <span className="block px-2 py-1.5">
        <span className="line-clamp-2">{title}</span>
        <b className="tabular-nums">{formatTakaRounded(priceBdt)}</b>
      </span>
    </>
  );
  // Shared by both forms below, so a card looks the same with and without a link.
  const look =
    "block overflow-hidden rounded-[6px] border border-line bg-white text-console-heading text-xs";
  // A plain span instead of a link without an address, so that the card doesn't look or act
  // pressable.
  if (!page) return <span className={look}>{card}</span>;
  return (
    <a href={page} target="_blank" rel="noopener noreferrer" className={look}>
      {card}
    </a>
  );
}

import { asList, asNumber, asRecord, asText, type UnknownRecord } from "../../../src/lib/records";
import { SECOND_MS } from "../../../src/lib/time";
import type { ChatApp } from "../../../src/order/channels";

/** A message on one of Meta's channels, from either side. */
export type Delivered = {
  channel: ChatApp;
  /** The customer's id on the channel. */
  externalId: string;
  name: string;
  /** "staff" answered on the channel's own page or phone; "bot" is another program. */
  by: "customer" | "staff" | "bot";
  text: string;
  at: number;
  mid: string;
  replyToMid: string;
  /** URLs of pictures. */
  pictures: string[];
};

/** Reads a message event of Messenger or Instagram. */
function readPageEvent(channel: "messenger" | "instagram", event: UnknownRecord): Delivered[] {
  const message = asRecord(event.message);
  /**
   * A pressed button, such as "I want this" on a product card. Its payload is the product's page.
   */
  const pressed = asRecord(event.postback);
  const mid = asText(message.mid) || asText(pressed.mid);
  const isEcho = message.is_echo === true;
  const externalId = asText(asRecord(isEcho ? event.recipient : event.sender).id);
  if (!mid || !externalId) return [];
  // Meta also reports what this inbox has sent itself.
  if (isEcho && message.app_id && String(message.app_id) === process.env.META_APP_ID) return [];
  const by = isEcho ? (message.app_id ? "bot" : "staff") : "customer";
  const pictures = asList(message.attachments)
    .map(asRecord)
    .filter(({ type }) => type === "image")
    .map(({ payload }) => asText(asRecord(payload).url));
  return [
    {
      channel,
      externalId,
      name: "",
      by,
      mid,
      pictures,
      text: asText(message.text) || [pressed.title, pressed.payload].map(asText).join(" ").trim(),
      at: asNumber(event.timestamp),
      replyToMid: asText(asRecord(message.reply_to).mid),
    },
  ];
}

/** Reads messages of a WhatsApp number. Those from our own number were written on the phone. */
function readWhatsApp(value: UnknownRecord): Delivered[] {
  const names = new Map(
    asList(value.contacts)
      .map(asRecord)
      .map(({ wa_id, profile }) => [asText(wa_id), asText(asRecord(profile).name)]),
  );
  const read = (entry: unknown, by: "customer" | "staff"): Delivered[] => {
    const message = asRecord(entry);
    const [mid, externalId] = [message.id, by === "customer" ? message.from : message.to].map(
      asText,
    );
    if (!mid || !externalId) return [];
    const image = asRecord(message.image);
    return [
      {
        channel: "whatsapp",
        externalId,
        name: names.get(externalId) ?? "",
        by,
        mid,
        text: asText(asRecord(message.text).body) || asText(image.caption),
        at: Number(message.timestamp) * SECOND_MS || 0,
        replyToMid: asText(asRecord(message.context).id),
        pictures: [asText(image.link)].filter(Boolean),
      },
    ];
  };
  return [
    ...asList(value.messages).flatMap((message) => read(message, "customer")),
    ...asList(value.message_echoes).flatMap((message) => read(message, "staff")),
  ];
}

const readPage = (channel: "messenger" | "instagram") => (entry: UnknownRecord) =>
  asList(entry.messaging).flatMap((event) => readPageEvent(channel, asRecord(event)));

type Delivery = {
  /** Meta's name for the channel. */
  object: string;
  read: (entry: UnknownRecord) => Delivered[];
};

const DELIVERIES: Record<ChatApp, Delivery> = {
  messenger: { object: "page", read: readPage("messenger") },
  instagram: { object: "instagram", read: readPage("instagram") },
  whatsapp: {
    object: "whatsapp_business_account",
    read: ({ changes }) =>
      asList(changes).flatMap((change) => readWhatsApp(asRecord(asRecord(change).value))),
  },
};

/** Reads the messages of a delivery and skips all other events. */
export function readDelivery({ object, entry }: UnknownRecord): Delivered[] {
  const delivery = Object.values(DELIVERIES).find((known) => known.object === object);
  return delivery ? asList(entry).map(asRecord).flatMap(delivery.read) : [];
}

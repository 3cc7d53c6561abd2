/* Sends a customer's message from Messenger, Instagram or WhatsApp, in the form that Meta uses. */
import { createHmac, randomUUID } from "node:crypto";
import { askServer, port } from "./ask-server.mjs";

const [channel, from, text = "", picture = ""] = process.argv.slice(2);

/**
 * Stays an empty string when no picture is named, so the messages below leave the attachment out.
 */
const image = picture && `http://localhost:${port}/images/products/${picture}.webp`;

/** A message to the Facebook or Instagram page. The sender can have any name, such as "nusrat". */
const toPage = (object) => ({
  object,
  entry: [
    {
      id: "page",
      time: Date.now(),
      messaging: [
        {
          sender: { id: from },
          recipient: { id: "page" },
          timestamp: Date.now(),
          message: {
            mid: randomUUID(),
            text,
            ...(image && { attachments: [{ type: "image", payload: { url: image } }] }),
          },
        },
      ],
    },
  ],
});

/**
 * Drops everything but digits, then replaces the leading 0 of a local mobile number with 880:
 * 01711000001 becomes 8801711000001. A number that already starts with 880 stays as it is.
 */
const international = (phone) => phone.replace(/\D/g, "").replace(/^0(?=1\d{9}$)/, "880");

/**
 * Unlike a page message, this one gives its time as text in whole seconds. A picture and its text
 * travel as one message, with the text as caption.
 */
const toNumber = () => ({
  object: "whatsapp_business_account",
  entry: [
    {
      id: "business",
      changes: [
        {
          field: "messages",
          value: {
            messaging_product: "whatsapp",
            contacts: [{ wa_id: international(from), profile: { name: "" } }],
            messages: [
              {
                id: randomUUID(),
                from: international(from),
                timestamp: String(Math.floor(Date.now() / 1_000)),
                ...(image
                  ? { type: "image", image: { link: image, caption: text } }
                  : { type: "text", text: { body: text } }),
              },
            ],
          },
        },
      ],
    },
  ],
});

/**
 * Functions, so that a message is built only after the arguments have been checked.
 */
const DELIVERIES = {
  messenger: () => toPage("page"),
  instagram: () => toPage("instagram"),
  whatsapp: toNumber,
};

// `Object.hasOwn` keeps inherited names such as "toString" from counting as channels. Text or a
// picture alone is enough.
if (!Object.hasOwn(DELIVERIES, channel ?? "") || !from || !(text || picture)) {
  console.error(`Usage: npm run message -- CHANNEL SENDER "TEXT" [PICTURE]

  npm run message -- whatsapp 01711000001 "Do you have a film camera?"
  npm run message -- messenger nusrat "Is this one still there?" film-camera

CHANNEL is whatsapp, messenger or instagram. PICTURE is the name of a sample picture.`);
  process.exit(1);
}

const { appSecret } = await askServer("/local/meta-account", "{}");
/**
 * Turned into text once, since the signature has to cover exactly what is sent. Building it again
 * would give new ids and times.
 */
const delivery = JSON.stringify(DELIVERIES[channel]());
const signature = createHmac("sha256", appSecret).update(delivery).digest("hex");
await askServer("/worker/meta-webhook", delivery, { "X-Hub-Signature-256": `sha256=${signature}` });
console.log(`Delivered. Open the inbox: http://localhost:${port}/admin/inbox`);

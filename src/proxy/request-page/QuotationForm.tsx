/*
 * Sends the customer's contact details and the listed items to the server, which makes a
 * quotation, and then opens its page. The contact belongs to the parent and changes through
 * onChange; only the marketing choice and the current problem are kept here. Submitting runs make,
 * whose steps depend on each other: check, call, save the contact under the new id, navigate.
 */
import { type FormEvent, useState } from "react";
import { useNavigate } from "react-router";
import { useLang } from "../../base/lang";
import { proxyPaths } from "../../base/paths";
import { trackEvent } from "../../base/track-event";
import { useBusy } from "../../lib/hooks";
import type { Sentence } from "../../lib/sentence";
import { callOperation } from "../../platform/operations";
import { BusyButton } from "../../widgets/BusyButton";
import { Checkbox } from "../../widgets/Checkbox";
import { FormError } from "../../widgets/FormError";
import { TextArea } from "../../widgets/TextArea";
import { TextField } from "../../widgets/TextField";
import type { ContactValues } from "../contact-fields";
import { quoteContactProblem, saveQuoteContact } from "../quotation-contact";
import type { RequestDraftItem } from "../request-draft";

type QuotationFormProps = {
  items: readonly RequestDraftItem[];
  /**
   * Required means that every field is a string, so trimming and the inputs need no check for
   * undefined.
   */
  contact: Required<ContactValues>;
  /**
   * Receives only the field that changed; the parent has to merge it with the others.
   */
  onChange: (changes: Partial<ContactValues>) => void;
};

/** Creates a quotation from the list; works without an account. */
export function QuotationForm({ items, contact, onChange }: QuotationFormProps) {
  const navigate = useNavigate();
  const { busy, run } = useBusy();
  const { t, bn } = useLang();
  // Starts unticked, so offers are sent only to those who ask for them.
  const [marketingOptIn, setMarketingOptIn] = useState(false);
  const [problem, setProblem] = useState<Sentence>("");
  // Makes the value and onChange props that a field spreads. For "phone" it shows contact.phone
  // and reports an edit as an object with only phone in it.
  const field = (name: keyof typeof contact) => ({
    value: contact[name],
    onChange: (text: string) => onChange({ [name]: text }),
  });

  async function make() {
    // The trimmed copy is what gets checked, sent and saved, while the inputs keep the text as
    // typed. A name of spaces alone is therefore checked as an empty one.
    const to = {
      name: contact.name.trim(),
      phone: contact.phone.trim(),
      address: contact.address.trim(),
      email: contact.email.trim(),
    };
    const missing = quoteContactProblem(to);
    // Set even when nothing is missing, which removes the message of an earlier attempt.
    setProblem(missing);
    if (missing) return;
    // Only the fields named here leave the page; the item's key and reading state stay behind. An
    // item without a price is sent with 0 yen, because null is not passed on.
    const made = await callOperation(
      "createProxyQuote",
      {
        language: bn ? "bn" : "en",
        contact: { ...to, marketingOptIn },
        items: items.map((item) => ({
          title: item.title.trim(),
          priceJpy: item.priceJpy ?? 0,
          quantity: item.quantity,
          category: item.category,
          url: item.url,
          marketplace: item.marketplace,
          imageUrl: item.imageUrl,
          condition: item.condition,
          notes: item.notes.trim(),
        })),
      },
      {
        fallback: {
          en: "Could not make the quotation. Check your connection and try again.",
          bn: "কোটেশন তৈরি করা যায়নি। ইন্টারনেট দেখে আবার চেষ্টা করুন।",
        },
        isRepeatable: true,
      },
    );
    // A failed call ends here: the reason is shown, nothing is saved, and the form keeps what was
    // typed for another attempt.
    if (!made.ok) return setProblem(made.reason);
    const { id, emailSent, quote } = made.data;
    // Done before navigating, so the contact is already stored under this id when the quotation
    // page opens.
    saveQuoteContact(id, { ...to, emailSent });
    // The reply may come without a quote; the event then counts 0 Taka but still the number of
    // list entries, not the sum of their quantities.
    trackEvent({
      name: "quotation_made",
      valueBdt: quote?.summary.totalBdt ?? 0,
      items: items.length,
    });
    // A quote in the reply travels along in the router state. Without one, the page opens with
    // nothing but the id.
    navigate(proxyPaths.quote(id), quote ? { state: { quote } } : undefined);
  }

  function submit(event: FormEvent) {
    // Stops the browser from sending the form and loading the page anew. Its own checks are off
    // through noValidate, so quoteContactProblem alone decides what is missing here.
    event.preventDefault();
    run(make);
  }

  return (
    <form
      onSubmit={submit}
      noValidate
      className="mt-4 grid gap-4 border-line border-t pt-4 text-left"
    >
      <div>
        <h3 className="text-base">{t("Your quotation", "আপনার কোটেশন")}</h3>
        <p className="text-muted text-sm">
          {t(
            "We email it to you and you can download the PDF or share it. Nothing is ordered yet.",
            "ইমেইলে পাঠাব, PDF ডাউনলোড বা শেয়ারও করতে পারবেন। এখনই কিছু অর্ডার হচ্ছে না।",
          )}
        </p>
      </div>
      <TextField
        label={t("Full name", "আপনার নাম")}
        autoComplete="name"
        maxLength={80}
        {...field("name")}
      />
      <TextField
        label={t("Phone (WhatsApp)", "ফোন (WhatsApp)")}
        type="tel"
        autoComplete="tel"
        maxLength={30}
        placeholder="01XXXXXXXXX"
        {...field("phone")}
      />
      <TextArea
        label={t("Delivery address", "ডেলিভারি ঠিকানা")}
        rows={2}
        autoComplete="street-address"
        maxLength={300}
        placeholder={t("House, road, area, city", "বাসা, রোড, এলাকা, শহর")}
        {...field("address")}
      />
      <TextField
        label={t("Email", "ইমেইল")}
        type="email"
        autoComplete="email"
        maxLength={200}
        {...field("email")}
      />
      <Checkbox checked={marketingOptIn} onChange={setMarketingOptIn}>
        {t(
          "Send me Zemora offers every Friday (new Picks from Japan). Unsubscribe any time.",
          "প্রতি শুক্রবার Zemora-র অফার চাই (জাপানের নতুন পণ্য)। যেকোনো সময় বন্ধ করতে পারব।",
        )}
      </Checkbox>
      <FormError text={problem} />
      <BusyButton
        type="submit"
        busy={busy}
        busyText={t("Making your quotation…", "কোটেশন তৈরি হচ্ছে…")}
      >
        {t("Make my quotation", "কোটেশন তৈরি করুন")}
      </BusyButton>
      <p className="text-muted text-xs">
        {t(
          "Your details are used for this quotation and are never shown on the shared link.",
          "আপনার তথ্য শুধু এই কোটেশনের জন্য। শেয়ার করা লিংকে কেউ দেখবেন না।",
        )}
      </p>
    </form>
  );
}

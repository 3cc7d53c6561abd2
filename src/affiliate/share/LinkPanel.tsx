/*
 * Renders the opened panel in which an affiliate picks a form of their link, sets a tag and shares
 * the result. It requests no links itself: the caller passes in the links and the tag state, and a
 * changed tag comes back as new props. LinkForms keeps just the chosen form in state and works out
 * its text at each render. The Facebook and WhatsApp buttons ask for a link by place, while the QR
 * code uses the shared link, so they may carry different tags.
 */
import { useState } from "react";
import { useLang } from "../../base/lang";
import { resolveHttpUrl } from "../../lib/links";
import { whatsappShareLink } from "../../lib/phone";
import { facebookShareLink } from "../../lib/share";
import { useCopied } from "../../lib/use-copied";
import { MAIN_SITE_ORIGIN } from "../../platform/settings";
import { BusyButton } from "../../widgets/BusyButton";
import { buttonClass } from "../../widgets/button-class";
import { ExternalLink } from "../../widgets/ExternalLink";
import { QrCode, QrDownload } from "../../widgets/QrCode";
import { Tabs } from "../../widgets/Tabs";
import { TextArea } from "../../widgets/TextArea";
import { TextField } from "../../widgets/TextField";
import { WRONG_TAG } from "../links";
import { type SharePlace, TagField } from "../TagField";
import { blogHtml } from "./blog-html";
import { NoShortLink } from "./NoShortLink";
import { codeFileName, type SharedProduct } from "./shared-product";
import type { LinkTag } from "./use-link-tag";
import type { ShortLink } from "./use-short-link";

/**
 * The keys are also the keys of the texts in LinkForms, and the literal types let the compiler
 * check that each form has a text.
 */
const FORMS = [
  { key: "short", label: { en: "Short link", bn: "ছোট লিংক" } },
  { key: "full", label: { en: "Full link", bn: "পুরো লিংক" } },
  { key: "html", label: { en: "Text + image", bn: "লেখা + ছবি" } },
] as const;

/**
 * The caller puts the full link in shared until there is a short one, so the QR code and the HTML
 * have a link from the first render.
 */
type Links = {
  /**
   * Holds the state of the request too, so its link can be empty while the other links are already
   * usable.
   */
  short: ShortLink;
  full: string;
  /** The short link, once it exists. */
  shared: string;
  /** The link for a share button, with the tag of its place. */
  sharedAt: (place: SharePlace) => string;
};

type LinkPanelProps = {
  product: SharedProduct;
  /**
   * Used for the sentence about commission only; the panel enforces no time limit.
   */
  windowDays: number;
  links: Links;
  /**
   * The field shows the text as typed, even when it is invalid, so that typing isn't disturbed.
   */
  tag: LinkTag;
  onShare: () => void;
};

/** An affiliate's link to a product, as text, HTML and QR code. */
export function LinkPanel({ product, windowDays, links, tag, onShare }: LinkPanelProps) {
  const { t } = useLang();
  const { productKey, title } = product;
  const small = buttonClass("plain", "small");
  return (
    <div className="grid grid-cols-1 gap-3 bg-white p-3 text-ink">
      <LinkForms product={product} links={links} />
      <TagField
        label={t("Tag", "ট্যাগ")}
        placeholder={t("where you post it", "কোথায় পোস্ট করবেন")}
        error={tag.isWrong && WRONG_TAG}
        value={tag.text}
        onChange={tag.set}
      />
      <div className="flex flex-wrap gap-2">
        <ExternalLink href={facebookShareLink(links.sharedAt("facebook"))} className={small}>
          Facebook
        </ExternalLink>
        <ExternalLink
          href={whatsappShareLink(`${title}\n${links.sharedAt("whatsapp")}`)}
          className={small}
        >
          WhatsApp
        </ExternalLink>
        <button type="button" onClick={onShare} className={small}>
          {t("More…", "আরও…")}
        </button>
      </div>
      <div className="flex items-center gap-4">
        <QrCode
          text={links.shared}
          size={92}
          alt={t(`QR code of ${links.shared}`, `QR কোড: ${links.shared}`)}
        />
        <QrDownload text={links.shared} fileName={codeFileName(productKey)} className={small}>
          QR
        </QrDownload>
      </div>
      <p className="text-muted text-xs">
        {t(
          `Anyone who opens your link and orders within ${windowDays} days earns you commission — on everything they order, not only this item.`,
          `আপনার লিংক খুলে কেউ ${windowDays} দিনের মধ্যে অর্ডার করলে কমিশন পাবেন। শুধু এই পণ্যে নয়, তাঁর অর্ডারের সব পণ্যে।`,
        )}
      </p>
    </div>
  );
}

/**
 * Shows one form at a time with a copy button. A new tag or a finished short link changes the text
 * through the props, without an effect.
 */
function LinkForms({ product, links }: { product: SharedProduct; links: Links }) {
  // The caller unmounts the closed panel, so each opening starts with the short link again.
  const [form, setForm] = useState<(typeof FORMS)[number]["key"]>("short");
  const { t, say } = useLang();
  // The button compares the copied text with the one on show, so after a switch to another form it
  // offers to copy again instead of claiming that the new text was copied.
  const { copied, copy } = useCopied(1_800);
  const { short } = links;
  // Only the short form has to wait; the other two can be copied meanwhile. After a failure this
  // is false and the text is empty, so the button is disabled instead of busy.
  const isMaking = form === "short" && short.making;
  // The HTML needs an absolute picture address: "/bag.jpg" becomes the main site's origin followed
  // by "/bag.jpg".
  const texts = {
    short: short.link,
    full: links.full,
    html: blogHtml({
      link: links.shared,
      title: product.title,
      imageUrl: resolveHttpUrl(product.imageUrl, MAIN_SITE_ORIGIN),
    }),
  };
  const text = texts[form];
  const forms = FORMS.map(({ key, label }) => ({ key, label: say(label) }));
  // The text field is named after the chosen tab, because it has no visible label.
  const label = forms.find(({ key }) => key === form)?.label;
  return (
    <>
      <Tabs label={t("Link type", "লিংকের ধরন")} tabs={forms} value={form} onChange={setForm} />
      <div className="flex flex-wrap items-start gap-2">
        {form === "html" ? (
          <TextArea
            readOnly
            rows={3}
            aria-label={t("HTML for a blog or website", "ব্লগ বা ওয়েবসাইটের জন্য HTML")}
            value={text}
            className="flex-[1_1_12rem] font-mono [&_textarea]:text-xs"
          />
        ) : (
          <TextField
            readOnly
            aria-label={label}
            value={isMaking ? t("Making your short link…", "ছোট লিংক তৈরি হচ্ছে…") : text}
            onFocus={({ target }) => target.select()}
            className="flex-[1_1_12rem]"
          />
        )}
        <BusyButton busy={isMaking} busyText="" disabled={!text} onClick={() => copy(text)}>
          {copied && copied === text ? t("Copied", "কপি হয়েছে") : t("Copy", "কপি করুন")}
        </BusyButton>
      </div>
      {form === "short" && <NoShortLink {...short} />}
    </>
  );
}

/*
 * Draws the explanatory sections of the B2B page from lists of facts: terms, help, steps, sources,
 * audiences and reasons. Each section maps its list to cards and keeps only its heading and layout
 * here, so the wording of a card changes in the list. Text prints a fact's title and body in the
 * current language, and FactCard adds icons or numbers around it. The sections hold no state and
 * do not depend on one another.
 */
import type { ReactNode } from "react";
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { sitePaths } from "../../base/paths";
import { B2B_AUDIENCES, B2B_SOURCES, type Fact, REASONS, STEPS, TERMS } from "./b2b-facts";
import { HELP_OPTIONS } from "./help-options";
import { CARD, COLUMN } from "./look";
import { Section, SectionHeading } from "./SectionHeading";

/**
 * Shared by all cards that have a title and a body, with or without FactCard. The title is an h3,
 * so it belongs below the heading of a section.
 */
function Text({ title, body }: Pick<Fact, "title" | "body">) {
  // Facts carry both languages in one value, which say resolves here. Callers therefore pass title
  // and body on untouched.
  const { say } = useLang();
  return (
    <>
      <h3 className="text-base">{say(title)}</h3>
      <p className="mt-1.5 text-pretty text-muted text-sm">{say(body)}</p>
    </>
  );
}

/**
 * The signs are free content because the sections differ: terms and steps show an icon and a
 * number, audiences an icon alone.
 */
type FactCardProps = Pick<Fact, "title" | "body"> & { signs: ReactNode };

/** The icons are above the text, or beside it on phones. */
const FactCard = ({ signs, ...text }: FactCardProps) => (
  <div className="flex gap-4 p-5 sm:block">
    <div className="flex shrink-0 items-center justify-between gap-2 max-sm:flex-col max-sm:justify-start sm:mb-4">
      {signs}
    </div>
    <div className="min-w-0">
      <Text {...text} />
    </div>
  </div>
);

/**
 * Shows what is agreed with each business as numbered cards. The heading says "Four" and the
 * widest grid has four columns, both written by hand, so a change in the length of TERMS needs a
 * change in both.
 */
export function Terms() {
  const { t } = useLang();
  // Icon is taken out of each fact because it is drawn as a sign, while the rest is spread into
  // FactCard. The position counts from 0, so the first card reads 01 and the fourth 04. The 0 is a
  // fixed character: a tenth card would read 010. The English title is the key, so no two terms
  // may share one.
  return (
    <Section
      name="terms"
      eyebrow={t("Your terms", "আপনার শর্ত")}
      title={t("Four numbers, set for your business.", "চারটি হিসাব, শুধু আপনার ব্যবসার জন্য।")}
      text={t(
        "There is no public B2B price list. We agree these with each business, based on what you buy and how much — and keep them the same on every order.",
        "B2B-তে সবার জন্য এক দামের তালিকা নেই। আপনি কী আর কতটা কেনেন, তা দেখে আপনার সাথে ঠিক করি। প্রতিটি অর্ডারে তা একই থাকে।",
      )}
    >
      <ol className="grid gap-4 sm:grid-cols-2 lg:grid-cols-4">
        {TERMS.map(({ Icon, ...term }, at) => (
          <li key={term.title.en} className={`overflow-hidden ${CARD}`}>
            <div aria-hidden="true" className="h-1 bg-b2b" />
            <FactCard
              {...term}
              signs={
                <>
                  <Icon size={26} strokeWidth={1.75} aria-hidden="true" className="text-b2b" />
                  <span className="font-display font-bold text-b2b text-lg sm:text-xl">
                    0{at + 1}
                  </span>
                </>
              }
            />
          </li>
        ))}
      </ol>
    </Section>
  );
}

/**
 * Lists the kinds of help a business can ask for, without numbers, since their order carries no
 * meaning.
 */
export function Help() {
  const { t } = useLang();
  // These cards lay out icon and text themselves instead of using FactCard, because the icon stays
  // beside the text at every width. FactCard would move it above the text on wider screens.
  return (
    <Section
      name="help"
      eyebrow={t("Make sourcing easy", "পণ্য আনা সহজ")}
      title={t("Tell us what you need. We handle Japan.", "কী লাগবে বলুন। জাপানের কাজ আমাদের।")}
      text={t(
        "Pick the help your business needs — each one is agreed and priced in your price sheet, so nothing is a surprise.",
        "আপনার ব্যবসার যে সাহায্য দরকার, বেছে নিন। প্রতিটির খরচ প্রাইস শিটে আগেই লেখা থাকে।",
      )}
    >
      <ul className="grid gap-4 sm:grid-cols-2 lg:grid-cols-3">
        {HELP_OPTIONS.map(({ Icon, title, body }) => (
          <li
            key={title.en}
            className={`flex gap-4 p-5 transition-colors hover:border-b2b-line ${CARD}`}
          >
            <span className="flex size-11 shrink-0 items-center justify-center rounded-full bg-b2b-tint text-b2b">
              <Icon size={20} aria-hidden="true" />
            </span>
            <div className="min-w-0">
              <Text title={title} body={body} />
            </div>
          </li>
        ))}
      </ul>
    </Section>
  );
}

/**
 * Shows the way from enquiry to delivery in an ordered list, as the sequence matters. The five in
 * the heading and in the widest grid must match the length of STEPS.
 */
export function B2BSteps() {
  const { t } = useLang();
  // The number comes before the icon here, the reverse of the terms, and has no leading zero:
  // position 0 reads 1.
  return (
    <Section
      name="steps"
      eyebrow={t("How it works", "যেভাবে কাজ হয়")}
      title={t("From enquiry to delivery in five steps.", "যোগাযোগ থেকে ডেলিভারি, পাঁচ ধাপে।")}
    >
      <ol className="grid gap-4 sm:grid-cols-2 lg:grid-cols-5">
        {STEPS.map(({ Icon, ...step }, at) => (
          <li key={step.title.en} className={CARD}>
            <FactCard
              {...step}
              signs={
                <>
                  <span className="flex size-9 items-center justify-center rounded-full bg-b2b-tint font-bold font-display text-b2b">
                    {at + 1}
                  </span>
                  <Icon size={22} strokeWidth={1.75} aria-hidden="true" className="text-b2b" />
                </>
              }
            />
          </li>
        ))}
      </ol>
    </Section>
  );
}

/**
 * Shows what can be sourced as small tiles with an icon and a name, followed by a pointer to the
 * prohibited items. Its background and borders come through className and set it off as a band
 * from its neighbours.
 */
export function Sources() {
  const { t, say } = useLang();
  // The entries of B2B_SOURCES are pairs of name and icon, not facts with a title and body, so say
  // is called here directly and the name's English text is the key. The closing sentence is split
  // around the link: each language supplies its own beginning, link text and full stop, so all
  // three pieces must still read as one sentence in both.
  return (
    <Section
      name="sources"
      eyebrow={t("What businesses source", "ব্যবসায়ীরা যা আনেন")}
      title={t(
        "If it can leave Japan legally, we can source it.",
        "জাপান থেকে আইনত আনা গেলে আমরা এনে দেব।",
      )}
      text={t(
        "Retail stock, spare parts, tools, machinery and equipment — from marketplaces, brand stores and Japanese suppliers.",
        "দোকানের পণ্য, পার্টস, টুলস, মেশিন ও যন্ত্রপাতি: জাপানের অনলাইন সাইট, ব্র্যান্ডের শপ ও সাপ্লায়ারের কাছ থেকে।",
      )}
      className="border-line border-y bg-alt"
    >
      <ul className="grid grid-cols-2 gap-3 md:grid-cols-3 lg:grid-cols-4">
        {B2B_SOURCES.map(([name, Icon]) => (
          <li
            key={name.en}
            className={`flex items-center gap-3 p-3 font-semibold text-sm max-sm:flex-col max-sm:items-start md:p-4 ${CARD}`}
          >
            <Icon size={22} strokeWidth={1.75} aria-hidden="true" className="shrink-0 text-b2b" />
            {say(name)}
          </li>
        ))}
      </ul>
      <p className="mt-6 text-muted text-sm">
        {t("Some items cannot be exported or imported — see the", "কিছু পণ্য আনা যায় না। দেখে নিন:")}{" "}
        <Link
          to={sitePaths.prohibited}
          className="font-semibold text-b2b-dark underline underline-offset-2"
        >
          {t("prohibited and restricted items", "নিষিদ্ধ ও সীমিত পণ্য")}
        </Link>
        {t(".", "।")}
      </p>
    </Section>
  );
}

/**
 * Names the kinds of business the service is for. The widest grid has five columns, so a list of
 * another length leaves a gap or starts a second row there.
 */
export function B2BAudience() {
  const { t } = useLang();
  // The single icon goes in as signs without a number, as the audiences have no order.
  return (
    <Section
      name="audience"
      eyebrow={t("Who it’s for", "কাদের জন্য")}
      title={t(
        "Built for businesses that buy from Japan again and again.",
        "যেসব ব্যবসা বারবার জাপান থেকে কেনে, তাদের জন্য।",
      )}
    >
      <ul className="grid gap-4 sm:grid-cols-2 lg:grid-cols-5">
        {B2B_AUDIENCES.map(({ Icon, ...audience }) => (
          <li key={audience.title.en} className={CARD}>
            <FactCard
              {...audience}
              signs={<Icon size={26} strokeWidth={1.75} aria-hidden="true" className="text-b2b" />}
            />
          </li>
        ))}
      </ul>
    </Section>
  );
}

/**
 * Sets the reasons beside their heading on wide screens, and below it on narrower ones.
 */
export function Reasons() {
  const { t } = useLang();
  // This section is built by hand instead of with Section because one card encloses both the
  // heading and the list. It must therefore name itself: aria-labelledby and the id given to
  // SectionHeading have to stay equal, or screen readers find no name for the region.
  return (
    <section aria-labelledby="b2b-reasons" className={COLUMN}>
      <div
        className={`grid gap-x-12 gap-y-8 p-5 md:p-10 lg:grid-cols-[minmax(0,0.8fr)_minmax(0,1.2fr)] ${CARD}`}
      >
        <SectionHeading
          id="b2b-reasons"
          eyebrow={t("Why Zemora B2B", "কেন Zemora B2B")}
          title={t(
            "Clear terms. One team in Japan and Bangladesh.",
            "পরিষ্কার শর্ত। জাপান ও বাংলাদেশে একই টিম।",
          )}
        />
        <ul className="grid gap-x-8 gap-y-7 sm:grid-cols-2">
          {REASONS.map(({ Icon, ...reason }) => (
            <li key={reason.title.en} className="flex gap-4">
              <span className="flex size-11 shrink-0 items-center justify-center rounded-card bg-b2b-tint text-b2b">
                <Icon size={20} aria-hidden="true" />
              </span>
              <div className="min-w-0">
                <Text {...reason} />
              </div>
            </li>
          ))}
        </ul>
      </div>
    </section>
  );
}

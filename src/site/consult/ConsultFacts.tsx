import type { ReactNode } from "react";
import { Link } from "react-router";
import { sitePaths } from "../../base/paths";
import { AUDIENCES, type Fact, REASONS, SOURCES, STEPS, TERMS } from "./b2b-facts";
import { HELP_OPTIONS } from "./help-options";
import { CARD, COLUMN } from "./look";
import { Section, SectionHeading } from "./SectionHeading";

const Text = ({ title, body }: Pick<Fact, "title" | "body">) => (
  <>
    <h3 className="text-base">{title}</h3>
    <p className="mt-1.5 text-pretty text-b2b-muted text-sm">{body}</p>
  </>
);

type FactCardProps = Pick<Fact, "title" | "body"> & { signs: ReactNode };

/** Its signs stand above the text, and on a phone beside it. */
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

export const Terms = () => (
  <Section
    name="terms"
    eyebrow="Your terms"
    title="Four numbers, set for your business."
    text="There is no public B2B price list. We agree these with each business, based on what you buy and how much — and keep them the same on every order."
  >
    <ol className="grid gap-4 sm:grid-cols-2 lg:grid-cols-4">
      {TERMS.map(({ Icon, ...term }, at) => (
        <li key={term.title} className={`overflow-hidden ${CARD}`}>
          <div aria-hidden="true" className="h-1 bg-b2b" />
          <FactCard
            {...term}
            signs={
              <>
                <Icon size={26} strokeWidth={1.75} aria-hidden="true" className="text-b2b" />
                <span className="font-display font-extrabold text-b2b text-lg sm:text-xl">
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

export const Help = () => (
  <Section
    name="help"
    eyebrow="Make sourcing easy"
    title="Tell us what you need. We handle Japan."
    text="Pick the help your business needs — each one is agreed and priced in your price sheet, so nothing is a surprise."
  >
    <ul className="grid gap-4 sm:grid-cols-2 lg:grid-cols-3">
      {HELP_OPTIONS.map(({ Icon, title, body }) => (
        <li
          key={title}
          className={`flex gap-4 p-5 transition-colors hover:border-b2b-line ${CARD}`}
        >
          <span className="flex size-11 shrink-0 items-center justify-center rounded-full bg-b2b text-white">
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

export const Steps = () => (
  <Section
    name="steps"
    eyebrow="How it works"
    title="From enquiry to delivery in five steps."
    className="pb-6"
  >
    <ol className="grid gap-4 sm:grid-cols-2 lg:grid-cols-5">
      {STEPS.map(({ Icon, ...step }, at) => (
        <li key={step.title} className={CARD}>
          <FactCard
            {...step}
            signs={
              <>
                <span className="flex size-9 items-center justify-center rounded-full bg-b2b font-bold font-display text-white">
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

export const Sources = () => (
  <Section
    name="sources"
    eyebrow="What businesses source"
    title="If it can leave Japan legally, we can source it."
    text="Retail stock, spare parts, tools, machinery and equipment — from marketplaces, brand stores and Japanese suppliers."
    className="border-b2b-hairline border-y bg-[#FAFAFA]"
  >
    <ul className="grid grid-cols-2 gap-3 md:grid-cols-3 lg:grid-cols-4">
      {SOURCES.map(([name, Icon]) => (
        <li
          key={name}
          className={`flex items-center gap-3 p-3 font-semibold text-sm max-sm:flex-col max-sm:items-start md:p-4 ${CARD}`}
        >
          <Icon size={22} strokeWidth={1.75} aria-hidden="true" className="shrink-0 text-b2b" />
          {name}
        </li>
      ))}
    </ul>
    <p className="mt-6 text-b2b-muted text-sm">
      Some items cannot be exported or imported — see the{" "}
      <Link
        to={sitePaths.prohibited}
        className="font-semibold text-b2b-dark underline underline-offset-2"
      >
        prohibited and restricted items
      </Link>
      .
    </p>
  </Section>
);

export const Audience = () => (
  <Section
    name="audience"
    eyebrow="Who it’s for"
    title="Built for businesses that buy from Japan again and again."
  >
    <ul className="grid gap-4 sm:grid-cols-2 lg:grid-cols-5">
      {AUDIENCES.map(({ Icon, ...audience }) => (
        <li key={audience.title} className={CARD}>
          <FactCard
            {...audience}
            signs={<Icon size={26} strokeWidth={1.75} aria-hidden="true" className="text-b2b" />}
          />
        </li>
      ))}
    </ul>
  </Section>
);

export const Reasons = () => (
  <section aria-labelledby="b2b-reasons" className={COLUMN}>
    <div
      className={`grid gap-x-12 gap-y-8 p-5 md:p-10 lg:grid-cols-[minmax(0,0.8fr)_minmax(0,1.2fr)] ${CARD}`}
    >
      <SectionHeading
        id="b2b-reasons"
        eyebrow="Why Zemora B2B"
        title="Clear terms. One team in Japan and Bangladesh."
      />
      <ul className="grid gap-x-8 gap-y-7 sm:grid-cols-2">
        {REASONS.map(({ Icon, ...reason }) => (
          <li key={reason.title} className="flex gap-4">
            <span className="flex size-11 shrink-0 items-center justify-center rounded-card bg-b2b text-white">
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

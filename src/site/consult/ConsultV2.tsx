/*
 * Puts the business sourcing page together: data for the document head first, then the sections in
 * reading order, from the hero through the terms to the enquiry form, the questions and a closing
 * call to action. The sections take no props here, and those declared in this module get their
 * language from useLang. B2B_FAQ feeds both the visible questions and the structured data, so the
 * two cannot drift apart.
 */
import { useLang } from "../../base/lang";
import { sitePaths } from "../../base/paths";
import { SeoHead } from "../../base/SeoHead";
import { breadcrumbJsonLd, businessServiceJsonLd, faqPageJsonLd } from "../../base/structured-data";
import { PageFrame } from "../../frame/PageFrame";
import { FoldedQuestions } from "../../widgets/FoldedQuestions";
import { RequestTerms, WhatsAppDesk } from "./B2BActions";
import { BusinessEnquirySection } from "./BusinessEnquirySection";
import { B2B_FAQ } from "./b2b-facts";
import { B2BAudience, B2BSteps, Help, Reasons, Sources, Terms } from "./ConsultFacts";
import { ConsultHero } from "./ConsultHero";
import { MinimumOrder } from "./MinimumOrder";
import { Section } from "./SectionHeading";

/**
 * Built once when the module loads, outside any component, so it does not change with the reader's
 * language. The order of jsonLd is also the order in which the tests expect the scripts on the
 * page, with the FAQ first.
 */
const HEAD = {
  title: "Zemora B2B — Business Sourcing from Japan for Bangladesh",
  description:
    "Wholesale and business sourcing from Japan for Bangladesh. Your handling fee, delivery cost, yen-to-taka rate and minimum order are agreed with you in writing. Request your B2B terms from Zemora.",
  canonical: sitePaths.consult,
  jsonLd: [
    faqPageJsonLd(B2B_FAQ),
    breadcrumbJsonLd([
      { name: "Zemora", url: sitePaths.home },
      { name: "Zemora B2B", url: sitePaths.consult },
    ]),
    businessServiceJsonLd(),
  ],
};

/** The page about sourcing from Japan for businesses. */
export const ConsultV2 = () => (
  <PageFrame>
    <SeoHead {...HEAD} />
    <ConsultHero />
    <Terms />
    <MinimumOrder />
    <Help />
    <B2BSteps />
    <Sources />
    <B2BAudience />
    <Reasons />
    <BusinessEnquirySection />
    <ConsultQuestions />
    <Closing />
  </PageFrame>
);

function Closing() {
  const { t } = useLang();
  return (
    <Section
      name="closing"
      title={t("Your Japan supply line, on your terms.", "জাপান থেকে নিয়মিত পণ্য, আপনার শর্তে।")}
      text={t(
        "Tell us what your business buys. We will come back with a price sheet made for you.",
        "আপনার ব্যবসা কী কেনে, জানান। আপনার জন্য প্রাইস শিট বানিয়ে যোগাযোগ করব।",
      )}
      className="bg-b2b-tint"
    >
      <div className="flex flex-wrap gap-3">
        <RequestTerms />
        <WhatsAppDesk>WhatsApp</WhatsAppDesk>
      </div>
    </Section>
  );
}

/**
 * Reads bn.q and bn.a in either language, since both arguments of t are evaluated before it picks
 * one. An entry without bn would therefore break the page for English readers too.
 */
function ConsultQuestions() {
  const { t } = useLang();
  return (
    <Section
      name="questions"
      eyebrow={t("Questions", "প্রশ্ন")}
      title={t("Zemora B2B, answered.", "Zemora B2B নিয়ে যা জানতে চান।")}
      className="border-line border-y"
    >
      <div className="max-w-3xl">
        <FoldedQuestions
          questions={B2B_FAQ.map(({ q, a, bn }) => ({ q: t(q, bn.q), a: t(a, bn.a) }))}
        />
      </div>
    </Section>
  );
}

import { shopPaths, sitePaths } from "../../base/paths";
import { breadcrumbJsonLd, organizationJsonLd, webPageJsonLd } from "../../base/structured-data";
import { OPERATOR_DETAILS } from "../../platform/operator";
import { FIGURES } from "./figures";
import { InfoFrame, InfoOpening } from "./InfoFrame";
import { PANEL, pillClass, SECTION_TITLE } from "./info-look";

const origin = [OPERATOR_DETAILS.japanTown, "Japan"].filter(Boolean).join(", ");

const HEAD = {
  title: "About Zemora - Japan to Bangladesh Shopping & Logistics",
  description: `Zem Shop, Zem Proxy and Zem Auction, founded in ${origin}, with an office in Dhaka: read our story, our mission and how we keep your buying safe.`,
  canonical: sitePaths.about,
  jsonLd: [
    webPageJsonLd({
      title: "About Zemora",
      description: "About Zemora - our mission and story",
      url: sitePaths.about,
    }),
    breadcrumbJsonLd([
      { name: "Home", url: sitePaths.home },
      { name: "About", url: sitePaths.about },
    ]),
    organizationJsonLd(),
  ],
};

const TRUST = [
  ["🪪", "Every seller is verified with national ID, phone and stock address before they can sell"],
  ["💳", "You pay Zemora, not the seller — Zemora confirms every payment"],
  ["🇯🇵", "Zem Proxy items are bought and checked by the Zemora team in Japan"],
  [
    "🔁",
    `${FIGURES.returns.askDays}-day returns, reviewed by Zemora, with refunds for approved returns`,
  ],
];

export const AboutV2 = () => (
  <InfoFrame head={HEAD} width="narrow">
    <InfoOpening
      eyebrow="ABOUT ZEMORA"
      title="Connecting Japan and Bangladesh, one delivery at a time."
    >
      There are three ways to buy. On Zem Shop, verified sellers offer what is already in
      Bangladesh. With Zem Proxy, we buy for you from Amazon Japan, Rakuten, Mercari, Yahoo or any
      other Japanese shop. On Zem Auction, you bid on real lots from Japan.
    </InfoOpening>
    <div className="grid gap-10">
      <section>
        <h2 className={SECTION_TITLE}>Our Story</h2>
        <p className="mt-3 text-page-muted leading-relaxed">
          Zemora was founded in Japan by an engineer from Bangladesh. At first it was a favour:
          buying in Japanese shops what friends and family at home had asked for. They all wanted to
          know the same things. Is it genuine? What will it cost in the end? When will it arrive?
          Giving good answers to these is still our work. Today Zemora is a marketplace, with a team
          in Japan that buys and checks, and an office in Dhaka.
        </p>
      </section>
      <section>
        <h2 className={SECTION_TITLE}>Our Mission</h2>
        <p className="mt-3 text-page-muted leading-relaxed">
          We want to be the shopping and logistics platform between Japan and Bangladesh that people
          trust most: whether you are buying one gift, stocking a small shop, reselling, importing
          for a business, or studying and in need of one particular book.
        </p>
      </section>
      <section>
        <h2 className={SECTION_TITLE}>How We Build Trust</h2>
        <ul className="mt-4 grid gap-3 sm:grid-cols-2">
          {TRUST.map(([icon, text]) => (
            <li key={text} className={`flex gap-4 p-5 ${PANEL}`}>
              <span aria-hidden="true" className="text-xl">
                {icon}
              </span>
              <span>{text}</span>
            </li>
          ))}
        </ul>
      </section>
      <p className="flex flex-col gap-3 sm:flex-row print:hidden">
        <a href={shopPaths.home} className={pillClass()}>
          Open Zem Shop
        </a>
        <a href={sitePaths.howItWorks} className={pillClass("outlined")}>
          How It Works
        </a>
      </p>
    </div>
  </InfoFrame>
);

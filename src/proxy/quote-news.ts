import type { Bilingual } from "../lib/sentence";

/** What customers hear when there is a price for what they have asked for. */
export const quoteNews = ({ en, bn }: Bilingual): { title: Bilingual; body: Bilingual } => ({
  title: { en: "Your Zem Proxy quote is ready", bn: "আপনার Zem Proxy কোটেশন এসেছে" },
  body: {
    en: `Zemora sent a quote for ${en}. Review it to accept, ask a question, or decline.`,
    bn: `${bn}: Zemora কোটেশন পাঠিয়েছে। দেখে কনফার্ম করুন, প্রশ্ন করুন বা বাদ দিন।`,
  },
});

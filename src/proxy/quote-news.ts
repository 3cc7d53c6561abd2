import type { Bilingual } from "../lib/sentence";

/** The notice to a customer whose request has a price. */
export const quoteNews = ({ en, bn }: Bilingual): { title: Bilingual; body: Bilingual } => ({
  title: { en: "Your Zem Proxy quote is ready", bn: "আপনার Zem Proxy কোটেশন এসেছে" },
  body: {
    en: `Zemora sent a quote for ${en}. Review it to accept, ask a question, or decline.`,
    bn: `${bn}: Zemora কোটেশন পাঠিয়েছে। দেখে কনফার্ম করুন, প্রশ্ন করুন বা বাদ দিন।`,
  },
});

import { latinDigits } from "../../src/lib/numbers";
import type { Bilingual } from "../../src/lib/sentence";
import { comparable } from "../../src/lib/words";

/** Words that suggest prohibited goods. Staff review texts that contain them. */
const PROHIBITED = new Set(
  [
    "gun guns pistol pistols rifle revolver ammunition bullets grenade explosive explosives taser",
    "cocaine heroin cannabis marijuana weed yaba opium lsd steroids",
    "replica replicas counterfeit fake clone",
    "ivory rhino pangolin",
    "whisky whiskey vodka beer cigarettes tobacco vape",
    "বন্দুক পিস্তল গুলি বোমা গাঁজা ইয়াবা হেরোইন মদ সিগারেট তামাক নকল",
  ].flatMap((line) => line.split(" ").map(comparable)),
);

const PHONE = /(?:\+?88)?01[3-9]\d{8}/;
const EMAIL = /[\w+-]@[\w-]+\.\w/;
const LINK = /https?:\/\/|\bwww\.|\bwa\.me\b|\bfb\.com\b/i;

const wordsIn = (text: string): string[] => comparable(text).match(/[\p{L}\p{M}\d]+/gu) ?? [];

export const ADD_PHOTO = { en: "Add at least one photo.", bn: "অন্তত একটি ছবি দিন।" };

/** Reasons why staff must review a seller's texts. The seller sees them too. */
export function textReviewReasons(texts: readonly string[]): Bilingual[] {
  const text = texts.join("\n");
  const suspects = new Set(wordsIn(text).filter((word) => PROHIBITED.has(word)));
  const names = [...suspects].join(", ");
  const findings = [
    suspects.size > 0 && {
      en: `This may be a prohibited item: ${names}.`,
      bn: `এটি নিষিদ্ধ পণ্য হতে পারে: ${names}।`,
    },
    PHONE.test(latinDigits(text).replace(/[\s-]/g, "")) && {
      en: "Take the phone number out of the text.",
      bn: "লেখা থেকে ফোন নম্বর বাদ দিন।",
    },
    EMAIL.test(text) && {
      en: "Take the email address out of the text.",
      bn: "লেখা থেকে ইমেইল বাদ দিন।",
    },
    LINK.test(text) && { en: "Take the link out of the text.", bn: "লেখা থেকে লিংক বাদ দিন।" },
  ];
  return findings.filter((finding) => finding !== false);
}

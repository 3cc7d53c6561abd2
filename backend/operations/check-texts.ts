/*
 * Finds reasons for staff to look at a seller's texts: words from a list of prohibited goods, and
 * contact details. It only reports them; an empty list means that nothing was found.
 */
import { contactFindings } from "../../src/base/contact-details";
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

/**
 * Whole words are compared, so "gunmetal" doesn't match "gun". Marks belong to words, or Bengali
 * vowel signs would split them.
 */
const wordsIn = (text: string): string[] => comparable(text).match(/[\p{L}\p{M}\d]+/gu) ?? [];

export const ADD_PHOTO = { en: "Add at least one photo.", bn: "অন্তত একটি ছবি দিন।" };

/** Reasons why staff must review a seller's texts. The seller sees them too. */
export function textReviewReasons(texts: readonly string[]): Bilingual[] {
  // The line break keeps the last word of one text apart from the first word of the next.
  const text = texts.join("\n");
  // The set names a repeated word once.
  const suspects = new Set(wordsIn(text).filter((word) => PROHIBITED.has(word)));
  const names = [...suspects].join(", ");
  const findings = [
    suspects.size > 0 && {
      en: `This may be a prohibited item: ${names}.`,
      bn: `এটি নিষিদ্ধ পণ্য হতে পারে: ${names}।`,
    },
    ...contactFindings(text),
  ];
  return findings.filter((finding) => finding !== false);
}

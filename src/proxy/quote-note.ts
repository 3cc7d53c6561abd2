import type { Sentence } from "../lib/sentence";

const DEPOSIT = /^Your deposit of (\S+) is taken off this price\.$/;

export const depositNote = (deposit: string): string =>
  `Your deposit of ${deposit} is taken off this price.`;

/** The customer reads what staff have written as it is. */
export const quoteNoteText = (note: string): Sentence => ({
  en: note,
  bn: note.replace(DEPOSIT, "আপনার $1 ডিপোজিট এই দাম থেকে বাদ দেওয়া হয়েছে।"),
});

/*
 * Decides whether a text is Bengali or English by counting telling words on each side. Bengali
 * script and the listed romanised words count for Bengali, the listed function words for English,
 * and words in neither group don't count. The romanised list also serves single-word checks
 * through its own export, so a change to it affects both.
 */
import { plainText } from "./phrases";

/**
 * Bengali words as people type them on an English keyboard, without those borrowed from English.
 */
const ROMAN_BENGALI = new Set(
  "sobcheye shobcheye kom dam kora jay jai jabe khola dekhan dekhao dekhen moddhe niche theka ghori juta hote hoyni hoini chilo silo er te ta r ar ebong naki pore age agei bolben diben parben ante ana ene nijer amra jonno jonne ache achen achhe achi ami amar amake amader apni apnar apnake apnara apnader ase asen asbe ashbe ashe asche bhai bhul bolen bolte chai chailam dao daw den dibo dichi dici dilam disi diye diyechi diyesi ekhon ekhono eta ektu ferot gese hobe hoise hoy hoyeche jabe jante jabo jinis kache kake kase kemne kemon keno keu khobor khoroch ki kibhabe kichu kinbo kinte kivabe kobe koi koita kokhon kon korbo korchi koren korechi korlam korle korsi korte koto kotha kothae kothai kothay lagbe lage manush na nai naki nei nibo nite niye nosto onek paathabo pabo pai paini painai paoa parbo pawa pari pathabo pathaichi pathailam pathaisi pathalam pathano pathiyechi pathiyesi pelam sathe shathe somoy somossa tahole thakle theke vai vanga vul".split(
    " ",
  ),
);

export const isRomanBengali = (word: string): boolean => ROMAN_BENGALI.has(word);

/** English words that people don't mix into Bengali, unlike "order" or "delivery". */
const ENGLISH = new Set(
  "a about am an and any are as at been but by can cant did didnt do does dont for from get give got had has have havent he how i if im in is isnt it its ive just long many me much my need not of or our please receive received should take tell than thanks that the their them there they this until want was we were what when where wheres which who why will with without would you your".split(
    " ",
  ),
);

const countOf = (words: readonly string[], isOne: (word: string) => boolean): number =>
  words.filter(isOne).length;

/** Whether a text is Bengali, in either script; null if that is unclear. */
export function isBengali(text: string): boolean | null {
  // Links go first, or the words in an address would be counted. Bengali vowel signs are marks,
  // not letters, so without \p{M} one word would fall into several pieces and count more than
  // once.
  const words = plainText(text.replace(/https?:\/\/\S+/gi, " ")).match(/[\p{L}\p{M}]+/gu) ?? [];
  const bengali = countOf(words, (word) => /[\u0980-\u09ff]/.test(word) || ROMAN_BENGALI.has(word));
  const english = countOf(words, (word) => ENGLISH.has(word));
  // "order kobe pabo" has two Bengali words and no English one, so it is Bengali. A tie such as
  // "what koto" counts as English, and "iphone 15" gives null, which callers must tell apart from
  // false.
  return bengali + english === 0 ? null : bengali > english;
}

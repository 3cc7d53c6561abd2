import type { Sentence } from "../../src/lib/sentence";
import type { SellerCondition } from "../../src/picks/daily-item";

export const COMMENT_FIRST: SellerCondition = {
  key: "comment_first",
  label: "The seller wants a comment before anybody buys.",
  blocks: false,
};

export const NO_RETURNS: SellerCondition = {
  key: "no_returns",
  label: "The seller takes nothing back.",
  blocks: false,
};

/** Some sellers reserve an item by putting a buyer's name in its title. */
export const reservedFor = (name: string): SellerCondition => ({
  key: "reserved",
  label: `Reserved for ${name}`,
  blocks: true,
});

const RESERVED = /([^\s【】「」（）()、。]{1,20}?)(?:様|さま|さん)専用/;

const TERMS: [words: RegExp, term: SellerCondition][] = [
  [/購入前に.{0,8}コメント|コメント(?:必須|なし購入不可)/, COMMENT_FIRST],
  [/ノー?クレーム|返品(?:不可|は?(?:お受けでき|でき)ません|はご遠慮)/, NO_RETURNS],
];

/** The conditions that a seller has written into an item's text. */
export function termsIn(text: string): SellerCondition[] {
  const [, name] = RESERVED.exec(text) ?? [];
  const known = TERMS.filter(([words]) => words.test(text)).map(([, term]) => term);
  return name ? [reservedFor(name), ...known] : known;
}

export const FIREWORKS: Sentence = {
  en: "Fireworks can’t be brought into Bangladesh, so Zemora can’t buy this.",
  bn: "দুঃখিত, আতশবাজি বাংলাদেশে আনা যায় না, তাই এটি আমরা কিনতে পারব না।",
};

export const FLAMMABLE: Sentence = {
  en: "Flammable liquids can’t be flown to Bangladesh, so Zemora can’t buy this.",
  bn: "দুঃখিত, দাহ্য তরল বিমানে বাংলাদেশে আনা যায় না, তাই এটি আমরা কিনতে পারব না।",
};

const BANS: [words: RegExp, ban: Sentence][] = [
  [/花火|爆竹/, FIREWORKS],
  [/引火性|可燃性液体/, FLAMMABLE],
];

/** Why an item with this text may not be imported; undefined if it may. */
export const banIn = (text: string): Sentence | undefined =>
  BANS.find(([words]) => words.test(text))?.[1];

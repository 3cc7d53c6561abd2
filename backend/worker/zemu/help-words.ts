/** Words without meaning for the search. */
export const SMALL_WORDS: ReadonlySet<string> = new Set(
  "a about after all am an and any are as at be by can could do does for from get give happen happens has have hello help hey hi how i if in into is it its just know let like list me much my need of on or our please should so some take takes tell than that the their them there these they this to us want was we what when which will with would you your zemora".split(
    " ",
  ),
);

/** Synonyms. */
const SAME: Record<string, string> = {
  agent: "deliver",
  arriv: "deliver",
  bangla: "bangladesh",
  buy: "order",
  carri: "deliver",
  charge: "cost",
  clos: "end",
  day: "long",
  duti: "customs",
  fee: "cost",
  finish: "end",
  parcel: "order",
  pay: "payment",
  price: "cost",
  product: "item",
  purchas: "order",
  send: "ship",
  shipp: "ship",
  tax: "customs",
  time: "long",
  week: "long",
};

/**
 * Both question and title words pass through here, so that different forms meet in one root:
 * "shipping" loses "ing", and "shipp" then becomes "ship".
 */
const stem = (word: string): string => {
  const short = word.replace(/(ies|ing|ed|es|s|y|e)$/, (end) => (end === "ies" ? "i" : ""));
  // A root under three letters is too short to tell words apart, so "fee" stays whole instead of
  // becoming "fe".
  const root = short.length >= 3 ? short : word;
  // The root is looked up first, then the whole word: "price" is cut to "pric", which is no key,
  // but "price" itself gives "cost".
  return SAME[root] ?? SAME[word] ?? root;
};

/** The words of a text without its small words. */
export const helpWords = (text: string): Set<string> =>
  new Set(
    (text.toLowerCase().match(/[a-z0-9]+/g) ?? [])
      .filter((word) => !SMALL_WORDS.has(word))
      .map(stem),
  );

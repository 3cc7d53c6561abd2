/** Words that decide what a message is about, and that people often misspell. */
const IMPORTANT =
  "account address affiliate arrived auction broken cancel cashback commission confirm coupon courier customs damaged delivery deposit different discount exchange installment invoice original parcel password payment product received refund return seller tracking transaction wallet warranty wholesale".split(
    " ",
  );

/** Whether one more letter, another letter, or two swapped letters turn `typed` into `meant`. */
function isSlip(typed: string, meant: string): boolean {
  const at = [...meant].findIndex((letter, place) => letter !== typed[place]);
  const [restTyped, restMeant] = [typed.slice(at), meant.slice(at)];
  if (typed.length + 1 === meant.length) return restMeant.slice(1) === restTyped;
  if (typed.length !== meant.length) return false;
  const [first = "", second = ""] = restTyped;
  return (
    restMeant.slice(1) === restTyped.slice(1) || restMeant === second + first + restTyped.slice(2)
  );
}

const correct = (typed: string): string =>
  IMPORTANT.find(
    (meant) => meant[0] === typed[0]?.toLowerCase() && isSlip(typed.toLowerCase(), meant),
  ) ?? typed;

/** Corrects slips such as "recived" and "cancle", but not in links. */
export const correctSpelling = (text: string): string =>
  text.replace(/(?<!\S)[a-z]{5,}(?![^\s.,;!?]|\.\w)/gi, correct);

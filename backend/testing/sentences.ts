import { expect } from "vitest";
import { isRecord } from "../../src/lib/records";
import type { Bilingual } from "../../src/lib/sentence";

const isPair = (value: unknown): value is Bilingual =>
  isRecord(value) && typeof value.en === "string" && typeof value.bn === "string";

const reads = ({ en, bn }: Bilingual, text: string): boolean =>
  en === text && /[\u0980-\u09ff]/.test(bn);

// Tests compare a bilingual text with its English. This also checks that the Bengali is there.
expect.addEqualityTesters([
  (a, b) => {
    if (isPair(a) && typeof b === "string") return reads(a, b);
    if (isPair(b) && typeof a === "string") return reads(b, a);
    return undefined;
  },
]);

/*
 * Checks that `readJapanBank` cleans up typed account details or refuses them with an error, and
 * that `formatJapanBankAccount` writes them as one line with the account number masked.
 */
import { expect, it, test } from "vitest";
import { formatJapanBankAccount, readJapanBank } from "./japan-bank";

/**
 * Typed untidily on purpose: full-width digits, a hyphen in the number and half-width kana must
 * all come out in their normal form.
 */
const BANK = {
  kind: "bank",
  bankName: "みずほ銀行",
  bankCode: "０００１",
  branchName: "渋谷支店",
  branchCode: "210",
  accountType: "toza",
  accountNumber: "123-4567",
  holderKana: "ﾔﾏﾀﾞ　ﾀﾛｳ",
};
const YUCHO = {
  kind: "yucho",
  yuchoKigo: "10140",
  yuchoBango: "12345671",
  holderKana: "ヤマダ ハナ",
};

// The mask leaves the last three digits, but none for the two-digit 番号. An empty bank code loses
// its brackets, an unknown account type reads as 普通, and Bengali digits are accepted.
it.each([
  [BANK, "みずほ銀行 (0001) 渋谷支店 (210) · 当座 •••• 567 · ヤマダ タロウ"],
  [
    { ...BANK, bankCode: "", accountType: "?" },
    "みずほ銀行 渋谷支店 (210) · 普通 •••• 567 · ヤマダ タロウ",
  ],
  [YUCHO, "ゆうちょ銀行 記号 10140 番号 •••• 671 · ヤマダ ハナ"],
  [
    { ...BANK, branchCode: "২১০" },
    "みずほ銀行 (0001) 渋谷支店 (210) · 当座 •••• 567 · ヤマダ タロウ",
  ],
  [{ ...YUCHO, yuchoBango: "12" }, "ゆうちょ銀行 記号 10140 番号 •••• · ヤマダ ハナ"],
])("reads and masks %j", (typed, line) => {
  const { value, errors } = readJapanBank(typed);
  expect(errors).toEqual([]);
  expect(value && formatJapanBankAccount(value)).toBe(line);
});

test("the whole number is there for whoever asks", () => {
  const { value } = readJapanBank(BANK);
  expect(value && formatJapanBankAccount(value, true)).toContain("1234567");
});

// Each row spoils a single field, so exactly one error must come back, and no value with it.
it.each([
  [{ ...BANK, holderKana: "Taro" }, "Write the account holder in katakana"],
  [{ ...BANK, holderKana: "ヤ" }, "Write the account holder in katakana"],
  [{ ...BANK, bankCode: "001" }, "The bank code is 4 digits"],
  [{ ...BANK, accountNumber: "123" }, "The account number is 7 digits"],
  [{ ...YUCHO, yuchoKigo: "01234" }, "記号 is 5 digits"],
  [{ ...YUCHO, yuchoBango: "123456789" }, "番号 is up to 8 digits"],
])("refuses %j", (typed, error) => {
  const { value, errors } = readJapanBank(typed);
  expect(value).toBeNull();
  expect(errors.map(({ en }) => en)).toEqual([expect.stringContaining(error)]);
});

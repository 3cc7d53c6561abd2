/*
 * Moves Zem Lite from the caller's wallet to a friend's, who is named by email or wallet ID. The
 * recipient is read and looked up first; the balance and the daily limit are checked later, inside
 * the batch that also writes both wallets, their ledgers and the friend's notice. With a usable
 * request ID that batch goes through `runOnce`, so a repeated request doesn't send twice. The
 * count of wrong guesses is shared by the calls and kept per sender.
 */
import type { AccountOperations } from "../../../src/account/operations";
import { liteSentTodayBdt } from "../../../src/account/wallet";
import {
  type LiteRecipient,
  parseLiteRecipient,
  validateLiteSendAmount,
} from "../../../src/account/wallet-rules";
import { accountPaths } from "../../../src/base/paths";
import { formatTakaRounded } from "../../../src/lib/money";
import { asNumber, asText } from "../../../src/lib/records";
import { untranslated } from "../../../src/lib/sentence";
import { dhakaDayKey } from "../../../src/lib/time";
import { isClosedAccount } from "../../access/visitor";
import { reject } from "../../errors";
import { createGuessRateLimit } from "../../rate-limits";
import type { Batch } from "../../store";
import type { OperationContext } from "../handlers";
import { isRequestId, runOnce } from "../run-once";
import { notify } from "./notifications";
import { findWalletOwner, moveWalletMoney, storedWallet, walletOwner, walletPath } from "./wallet";

/** Limits how many addresses a person can try, because the answers show who has an account. */
const guesses = createGuessRateLimit();

/**
 * Returns the friend's user id or rejects. The limit is checked before the lookup, so somebody who
 * has used up the guesses learns nothing from a correct address either. A closed account gets the
 * same answer as an unknown one and counts as a wrong guess; a hit isn't counted.
 */
function findFriend(
  recipient: LiteRecipient,
  from: string,
  { store, accounts, now }: OperationContext,
): string {
  guesses.check([from], now);
  const uid =
    "code" in recipient
      ? findWalletOwner(store, recipient.code)
      : accounts.findByEmail(recipient.email)?.uid;
  if (uid && !isClosedAccount(store.get, uid)) return uid;
  guesses.countWrong([from], now);
  return "code" in recipient
    ? reject("not-found", {
        en: `Nobody has the Zem Wallet ID ${recipient.code}. Check it with your friend.`,
        bn: `${recipient.code} নামে কোনো Zem Wallet ID নেই। বন্ধুর সাথে মিলিয়ে দেখুন।`,
      })
    : reject("not-found", {
        en: "There is no Zemora account with this email. Your friend can open one for free.",
        bn: "এই ইমেইলে কোনো Zemora অ্যাকাউন্ট নেই। আপনার বন্ধু ফ্রি অ্যাকাউন্ট খুলতে পারবেন।",
      });
}

/**
 * `friend` is the user id that was found, while `to` is the parsed wallet ID or email, which is
 * what the sender gets to see.
 */
type Gift = { from: string; friend: string; to: string; amountBdt: number; now: number };

function moveLite(batch: Batch, { from, friend, to, amountBdt, now }: Gift): void {
  // Read through the batch rather than before it, so that of two simultaneous gifts the second
  // sees the balance and the daily total that the first has left.
  const wallet = storedWallet(batch, from);
  const { liteBdt, welcomeBdt } = wallet;
  const sentToday = liteSentTodayBdt(wallet, now);
  const problem = validateLiteSendAmount(amountBdt, liteBdt, sentToday, welcomeBdt);
  if (problem) reject("failed-precondition", problem);

  const code = wallet.referralCode;
  // A wallet that was created by a movement of money has an empty ID until its owner opens it,
  // hence the general words.
  const sender = code ? untranslated(code) : { en: "a friend", bn: "একজন বন্ধু" };
  const recipient = { en: `To ${to}`, bn: to };
  moveWalletMoney(batch, from, { lite: -amountBdt, type: "lite_sent", note: recipient, now });
  // The total counts for the stored day, so both are written together: gifts of 600 and 100 on one
  // day leave 700.
  batch.update(walletPath(from), {
    liteSentDay: dhakaDayKey(now),
    liteSentTodayBdt: sentToday + amountBdt,
  });
  // The friend may have no wallet yet; `moveWalletMoney` then creates it. No `welcome` is passed,
  // so the gift doesn't raise the friend's welcome credit.
  moveWalletMoney(batch, friend, {
    lite: amountBdt,
    type: "lite_received",
    note: { en: `From ${sender.en}`, bn: sender.bn },
    now,
  });
  const amount = formatTakaRounded(amountBdt);
  notify(batch, {
    userId: friend,
    type: "wallet_received",
    body: {
      en: `${amount} Zem Lite from ${sender.en}.`,
      bn: `${amount} Zem Lite পাঠিয়েছেন ${sender.bn}।`,
    },
    link: accountPaths.wallet,
  });
}

type SendLite = AccountOperations["walletLiteSend"];

/** Sends Zem Lite to a friend. The answer shows only the details that the caller typed. */
export function sendLite(
  gift: Parameters<SendLite>[0],
  context: OperationContext,
): ReturnType<SendLite> {
  const { caller, store, now } = context;
  const from = walletOwner(caller);
  const amountBdt = asNumber(gift.amountBdt);
  const recipient = parseLiteRecipient(asText(gift.to));
  if (!recipient) {
    reject("invalid-argument", {
      en: "Type their email or Zem Wallet ID (ZEM-XXXXXX).",
      bn: "ইমেইল বা Zem Wallet ID (ZEM-XXXXXX) লিখুন।",
    });
  }
  const friend = findFriend(recipient, from, context);
  // Comparing user ids catches the caller's own email as well as their own wallet ID.
  if (friend === from) {
    reject("failed-precondition", {
      en: "This is your own wallet. Type your friend’s email or Zem Wallet ID.",
      bn: "এটি আপনার নিজের Wallet। বন্ধুর ইমেইল বা Zem Wallet ID লিখুন।",
    });
  }
  const to = "code" in recipient ? recipient.code : recipient.email;
  const send = (batch: Batch) => {
    moveLite(batch, { from, friend, to, amountBdt, now });
    return { ok: true, to } as const;
  };
  const requestId = asText(gift.requestId);
  // Without a usable request ID nothing recognises a repeat, so the same call made twice sends
  // twice.
  if (!isRequestId(requestId)) return store.write(send);
  const request = { store, buyerId: from, now, wanted: { friend, amountBdt } };
  // The sender is part of the path, so two people who happen to use the same request ID don't get
  // in each other's way.
  return runOnce(`walletTransfers/${from}_${requestId}`, request, send);
}

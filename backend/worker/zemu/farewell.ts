import { anyPhrase, plainText } from "./phrases";

const ENDINGS = [
  "ok|okay|oki|thanks|thank_you|thanku|thank_u|tnx|thx|noted|got_it|bye|goodbye|lol|haha*|hmm*",
  "ওকে|ধন্যবাদ|থ্যাংক*|আচ্ছা|ঠিক_আছে",
  "dhonnobad|accha|acha|achha|thik_ache|thik_ase",
];
const BESIDE = ["so_much|very_much|a_lot|sir|vai|bhai|apu", "অনেক|জি|জ্বি|ভাই|আপু|স্যার", "onek|ji"];

const ENDING = anyPhrase(ENDINGS);
const EACH_ENDING = new RegExp(anyPhrase([...ENDINGS, ...BESIDE]), "gsu");

/** Whether a message ends the conversation, such as "Ok, thank you 🙏", and needs no answer. */
export function isFarewell(text: string): boolean {
  const plain = plainText(text);
  const isKind = ENDING.test(plain) || /[👍👌🙏❤😊🙂]/u.test(text);
  return isKind && !/[\p{L}\p{N}?]/u.test(plain.replace(EACH_ENDING, ""));
}

const THANKS = /thank|thanku|thnx|tnx|thx|ধন্যবাদ|থ্যাংক|dhonnobad/i;

/** "Ok" ends a conversation, too, but only thanks are returned. */
export const saysThanks = (text: string): boolean => THANKS.test(text);

const STOP = anyPhrase([
  "^stop|unsubscribe$",
  "stop sending|messaging|texting me|us|messages",
  "dont|do_not message|text|contact me",
  "no more messages|reminders",
  "^স্টপ$",
  "আর মেসেজ দিবেন|দেবেন|দিয়েন|পাঠাবেন না",
  "ar message|msg|sms diben|deben|dien|pathaben na",
]);

/** Whether somebody wants no reminders, as with "STOP". */
export const wantsNoReminders = (text: string): boolean => STOP.test(plainText(text));

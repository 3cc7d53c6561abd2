/*
 * Generates closed conversations for the last 44 days, oldest first, by combining short lists of
 * names, channels and dialogues. A generator walks through the days and gives each person a
 * running number, from which the choices follow by arithmetic and not by chance. The result is
 * collected once into a list, which also serves as the stock for larger amounts of chats.
 */
import { type Conversation, type Line, NOW } from "./conversation";

const DAY_MINUTES = 24 * 60;

/** Common questions with their answers. */
const DIALOGUES: { lang: Conversation["lang"]; lines: Line[] }[] = [
  {
    lang: "banglish",
    lines: [
      ["customer", "vai delivery koto din lage?"],
      ["ai", "জাপান থেকে সাধারণত ২৫–৩০ দিন, Zem Shop থেকে ২–৩ দিন।"],
      ["customer", "ok thanks"],
    ],
  },
  {
    lang: "en",
    lines: [
      ["customer", "Can I pay with Nagad?"],
      ["ai", "Yes, Nagad and bKash both work: send the money, then write us the TrxID."],
    ],
  },
  {
    lang: "bn",
    lines: [
      ["customer", "ক্যামেরার ব্যাগ আছে?"],
      ["staff", "জি আপু, জাপান থেকে আনিয়ে দিতে পারি। কোন মাপের ক্যামেরা?"],
      ["customer", "ছোট, মিররলেস"],
      ["staff", "একটু সময় দিন, দুটো লিংক পাঠাচ্ছি।"],
    ],
  },
  {
    lang: "en",
    lines: [
      ["customer", "Is this watch original?"],
      ["ai", "Everything from Japan is opened and checked there before it is sent."],
      ["customer", "And the warranty?"],
      ["staff", "One year by the maker, in Japan. We send it there for you if it ever stops."],
    ],
  },
  {
    lang: "banglish",
    lines: [
      ["customer", "amar parcel kothay?"],
      ["ai", "আপনার পার্সেল এখন ঢাকার পথে, আর ৫ দিনের মতো লাগবে।"],
    ],
  },
  {
    lang: "bn",
    lines: [
      ["customer", "চট্টগ্রামে ডেলিভারি চার্জ কত?"],
      ["ai", "ঢাকার বাইরে কুরিয়ারে ৳১২০।"],
      ["customer", "ঠিক আছে, অর্ডার করছি"],
      ["staff", "ধন্যবাদ! পেমেন্টের পর TrxID-টা এখানে দেবেন।"],
    ],
  },
  {
    lang: "en",
    lines: [
      ["customer", "Can you bring car seats?"],
      ["staff", "We can, but the delivery is dear: they are bulky. Shall I work it out?"],
      ["customer", "No, thanks"],
    ],
  },
];

const FIRST_NAMES =
  "Arif Lamia Sohel Mim Tareq Rupa Zahid Sanjida Nayeem Bristi Fahim Jerin Rakib Orpa Shuvo".split(
    " ",
  );
const LAST_NAMES = "Hossain Akter Islam Khatun Chowdhury Begum Sarker".split(" ");
/**
 * Messenger stands here twice so that it is picked twice as often as either of the others.
 */
const CHANNELS = ["messenger", "messenger", "whatsapp", "instagram"] as const;

/** Picks by index, so that neighbours differ and every start gives the same data. */
const pick = <T>(list: readonly T[], at: number): T => list[at % list.length] as T;

/** New customers per weekday, starting with Sunday. */
const NEW_PEOPLE = [3, 2, 2, 3, 4, 5, 4];

function* past(): Generator<Conversation> {
  let count = 0;
  for (let day = 44; day >= 1; day--) {
    // getDay gives 0 for Sunday in the time zone of the process, which matches the order of
    // NEW_PEOPLE.
    const weekday = new Date(NOW - day * DAY_MINUTES * 60_000).getDay();
    for (let person = 0; person < pick(NEW_PEOPLE, weekday); person++) {
      // Runs on across the days and so keeps ids and phone numbers unique. It ends between 142 and
      // 147, depending on the weekday of NOW.
      const at = count++;
      // The steps 4 and 3 share no factor with the 15 first and 7 last names, so a full name
      // returns only after 105 people.
      const name = `${pick(FIRST_NAMES, at * 4)} ${pick(LAST_NAMES, at * 3)}`;
      yield {
        id: `sample-past-${at}`,
        channel: pick(CHANNELS, at * 7 + day),
        name,
        // Some customers never give their number.
        phone: at % 4 === 3 ? "" : `018${String(20_000_000 + at * 7_919)}`,
        minutesAgo: day * DAY_MINUTES + person * 97 - 60,
        ...pick(DIALOGUES, at * 2 + day),
        state: { status: "resolved", unread: 0 },
      };
    }
  }
}

/** Conversations of the last weeks that are closed. */
export const PAST_CONVERSATIONS: Conversation[] = [...past()];

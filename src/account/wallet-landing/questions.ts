/*
 * Holds the wallet questions of the landing page as plain data, each with its text in English and
 * Bengali. The answers about the welcome credit and the smallest withdrawal are template strings
 * that take their sums from the wallet rules by way of `AMOUNTS`, so these follow a changed rule
 * on their own. They are built once, when the module loads. The other answers are fixed text, and
 * a rule they describe in words has to be kept in step by hand.
 */
import { AMOUNTS } from "./amounts";

/**
 * Several answers put into words what the wallet code calculates, so a change there needs a new
 * text here in both languages. “Zem Lite is used first” is the order in `splitWalletPayment`: an
 * order of ৳700 with ৳300 Lite and ৳1,000 Money takes 300 and then 400. “Up to half of an order”
 * is the limit in `payFromPockets`, which rounds down, so an order of ৳901 takes at most ৳450 of
 * welcome credit. That the credit can't be sent comes from the `keptBdt` argument of
 * `validateLiteSendAmount`.
 */
export const WALLET_FAQ = [
  {
    question: {
      en: "What is the difference between Zem Money and Zem Lite?",
      bn: "Zem Money আর Zem Lite-এর পার্থক্য কী?",
    },
    answer: {
      en: "Zem Money is real money (refunds, Zem Affiliate earnings, referral income) — spend it on Zemora or withdraw it. Zem Lite is Zemora credit (points, welcome credit, gifts) — spend it on Zemora or send it to another Zemora account, but it cannot be withdrawn as cash.",
      bn: "Zem Money আসল টাকা (রিফান্ড, Zem Affiliate আয়, রেফারেল আয়) — Zemora-এ খরচ করুন বা তুলে নিন। Zem Lite হলো Zemora ক্রেডিট (পয়েন্ট, ওয়েলকাম ক্রেডিট, উপহার) — Zemora-এ খরচ করুন বা অন্য Zemora অ্যাকাউন্টে পাঠান, তবে ক্যাশ হিসেবে তোলা যায় না।",
    },
  },
  {
    question: { en: "How do I pay with my wallet?", bn: "Wallet দিয়ে কীভাবে পেমেন্ট করব?" },
    answer: {
      en: "Open the unpaid order in Your Orders and tap “Pay from Zem Wallet”. Zem Lite is used first, then Zem Money. If the wallet covers everything, the order is paid at once; if not, pay the rest by bKash, Nagad or bank as usual.",
      bn: "“আপনার অর্ডার” পেজে পেমেন্ট বাকি থাকা অর্ডারটি খুলে “Zem Wallet থেকে … দিন” চাপুন। আগে Zem Lite, তারপর Zem Money কাটা হয়। Wallet-এ পুরো টাকা থাকলে অর্ডার সাথে সাথে পেইড; না থাকলে বাকিটা বিকাশ, নগদ বা ব্যাংকে দিন।",
    },
  },
  {
    question: {
      en: "What can I do with the welcome credit?",
      bn: "ওয়েলকাম ক্রেডিট দিয়ে কী করতে পারব?",
    },
    answer: {
      en: `The ${AMOUNTS.welcomeCredit} for a friend’s code are in your Zem Lite at once. They pay up to half of an order, from your first one on. They are for your own orders and cannot be sent to others.`,
      bn: `বন্ধুর কোডের ${AMOUNTS.welcomeCredit} সাথে সাথে আপনার Zem Lite-এ আসে। প্রথম অর্ডার থেকেই এটি দিয়ে একটি অর্ডারের অর্ধেক পর্যন্ত দেওয়া যায়। এটি শুধু আপনার নিজের অর্ডারের জন্য, অন্যকে পাঠানো যায় না।`,
    },
  },
  {
    question: { en: "How long does a withdrawal take?", bn: "টাকা তুলতে কত সময় লাগে?" },
    answer: {
      en: `Zemora sends it by hand within 1–2 working days and you get the TrxID in your wallet. The smallest withdrawal is ${AMOUNTS.minWithdrawal}, and Zemora charges no fee.`,
      bn: `Zemora ১–২ কর্মদিবসের মধ্যে পাঠায়, TrxID আপনার Wallet-এ দেখাবে। সর্বনিম্ন ${AMOUNTS.minWithdrawal}, Zemora কোনো চার্জ নেয় না।`,
    },
  },
  {
    question: { en: "When do I get points?", bn: "পয়েন্ট কখন পাব?" },
    answer: {
      en: "When your order is delivered. Points are counted on what you paid in money (not on Zem Lite you used). If an order is refunded, its points are taken back.",
      bn: "অর্ডার ডেলিভারি হলে। আপনি টাকায় যা দিয়েছেন তার ওপর পয়েন্ট (ব্যবহার করা Zem Lite-এর ওপর নয়)। অর্ডার রিফান্ড হলে তার পয়েন্ট ফেরত নেওয়া হয়।",
    },
  },
  {
    question: {
      en: "What happens if an order is cancelled or refunded?",
      bn: "অর্ডার বাতিল বা রিফান্ড হলে কী হয়?",
    },
    answer: {
      en: "Wallet money goes back to the same pocket it came from — Zem Lite back to Zem Lite, Zem Money back to Zem Money.",
      bn: "Wallet-এর টাকা যেখান থেকে এসেছিল সেখানেই ফেরত যায় — Zem Lite-এ Zem Lite, Zem Money-তে Zem Money।",
    },
  },
  {
    question: { en: "Is my wallet safe?", bn: "আমার Wallet কি নিরাপদ?" },
    answer: {
      en: "Only Zemora’s servers can change a balance — every taka has a line in your activity. Withdrawals go only to the number you type, and you can cancel one before it is sent.",
      bn: "শুধু Zemora-এর সার্ভার ব্যালান্স বদলাতে পারে — প্রতিটি টাকার হিসাব আপনার লেনদেনে থাকে। টাকা শুধু আপনার দেওয়া নম্বরে যায়, পাঠানোর আগে বাতিল করতে পারবেন।",
    },
  },
];

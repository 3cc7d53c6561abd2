export type MessageTables = { en: Record<string, string>; [lang: string]: Record<string, string> };

/** What the error screen and the install banner say, whatever else could be loaded. */
export const BUILTIN_MESSAGES: MessageTables = {
  en: {
    "common.error": "Something went wrong",
    "common.retry": "Try Again",
    "common.goHome": "Go Home",
    "pwa.install": "Install Zemora App",
  },
  bn: {
    "common.error": "কিছু ভুল হয়েছে",
    "common.retry": "আবার চেষ্টা করুন",
    "common.goHome": "হোমে যান",
    "pwa.install": "Zemora অ্যাপ ইনস্টল করুন",
  },
  ja: {
    "common.error": "エラーが発生しました",
    "common.retry": "もう一度",
    "common.goHome": "ホームへ",
    "pwa.install": "Zemoraアプリをインストール",
  },
};

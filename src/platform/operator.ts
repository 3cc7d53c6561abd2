import { IS_LOCAL, listSetting, OWNER_EMAILS, setting } from "./settings";

/** Returns an example value in local development; a deployment must set its own. */
export const localExample = (name: string, example: string): string =>
  setting(name, IS_LOCAL ? example : "");

const lines = (name: string, example: string): string[] =>
  localExample(name, example)
    .split(";")
    .map((line) => line.trim())
    .filter(Boolean);

/** The operator of this site, as search engines, pages and documents name it. */
export const OPERATOR_DETAILS = {
  tradeName: localExample("OPERATOR_TRADE_NAME", "Zemora Trading"),
  japaneseTradeName: localExample("OPERATOR_TRADE_NAME_JA", "ゼモラ・トレーディング"),
  founder: localExample("OPERATOR_FOUNDER", "Mina Rahman"),
  foundingYear: localExample("OPERATOR_FOUNDING_YEAR", "2025"),
  /** The person legally responsible for the business. */
  legalName: {
    en: localExample("OPERATOR_LEGAL_NAME", "MINA RAHMAN"),
    ja: localExample("OPERATOR_LEGAL_NAME_JA", "ミナ・ラーマン"),
    bn: localExample("OPERATOR_LEGAL_NAME_BN", "মিনা রহমান"),
  },
  email: localExample("OPERATOR_EMAIL", "mina@zemora.example"),
  japanPhone: localExample("OPERATOR_JAPAN_PHONE", "090-0000-0000"),
  japanPostalCode: localExample("OPERATOR_JAPAN_POSTAL_CODE", "330-0000"),
  japanTown: localExample("OPERATOR_JAPAN_TOWN", "Saitama"),
  japanPrefecture: localExample("OPERATOR_JAPAN_PREFECTURE", "Saitama"),
  /** One entry per line, without postal code and country. */
  japanAddress: {
    en: lines("OPERATOR_JAPAN_ADDRESS", "1-1-1 Mihon-cho; Saitama-shi, Saitama"),
    ja: lines("OPERATOR_JAPAN_ADDRESS_JA", "埼玉県さいたま市見本町1-1-1"),
    bn: lines("OPERATOR_JAPAN_ADDRESS_BN", "১-১-১ মিহোন-চো; সাইতামা-শি, সাইতামা"),
  },
  dhakaStreet: localExample("OPERATOR_DHAKA_STREET", "House 1, Road 1"),
  dhakaArea: localExample("OPERATOR_DHAKA_AREA", "Vavidu, Dhaka"),
  dhakaPostalCode: localExample("OPERATOR_DHAKA_POSTAL_CODE", "1230"),
  supportEmail: localExample("SUPPORT_EMAIL", "support@zemora.example"),
  supportPhone: localExample("SUPPORT_PHONE", "+880 1700-000000"),
  japanWhatsApp: localExample("SUPPORT_WHATSAPP_JP", "+81 90-0000-0000"),
  /** Social network profiles of the business. */
  profiles: listSetting(
    "OPERATOR_PROFILES",
    IS_LOCAL
      ? "https://www.facebook.com/zemora.example,https://www.instagram.com/zemora.example"
      : "",
  ),
};

/** Where sellers in Japan send sold items. */
export const JAPAN_OFFICE = {
  name: localExample("JAPAN_OFFICE_NAME", "佐藤 はるか (Zemora)"),
  postal: localExample("JAPAN_OFFICE_POSTAL", "330-0000"),
  address: localExample("JAPAN_OFFICE_ADDRESS", "埼玉県さいたま市見本町1-2-3 ゼモラビル2階"),
  phone: localExample("JAPAN_OFFICE_PHONE", "048-000-0000"),
};

/** Receives the e-mails to the team. */
export const TEAM_INBOX_ADDRESS = setting(
  "TEAM_INBOX_ADDRESS",
  OPERATOR_DETAILS.supportEmail || OWNER_EMAILS[0],
);

/** The Dhaka neighbourhood of the office where customers collect parcels. */
export const OFFICE_AREA = {
  en: setting("OFFICE_AREA", IS_LOCAL ? "Vavidu" : "Dhaka"),
  bn: setting("OFFICE_AREA_BN", setting("OFFICE_AREA", IS_LOCAL ? "ভাভিদু" : "ঢাকা")),
};

/*
 * Maps words in a text to a category through an ordered list of patterns, of which the first match
 * wins. Small helpers assemble the longer patterns from shared parts. The order carries meaning,
 * because a narrow rule has to stand before a broader one that matches the same text: "camera bag"
 * before "camera", "contact lens" before "lens". Moving a rule, or widening an early one, can
 * therefore change the result for texts that a later rule used to decide. The patterns have no "i"
 * flag, so text in capitals would not match the English words.
 */
import type { PricingCategory } from "./categories";

/**
 * Joins only the sources, so a flag on one of the parts would be lost. The result has no group
 * around its alternatives; near() and laterOnTheLine() add one when they embed it, as otherwise
 * "|" would split their whole pattern.
 */
const anyOf = (...patterns: RegExp[]) => new RegExp(patterns.map(({ source }) => source).join("|"));

/** Matches both patterns on one line, at most `distance` characters apart. */
const near = (first: RegExp, distance: number, second: RegExp) =>
  new RegExp(`(?:${first.source}).{0,${distance}}(?:${second.source})`);

/**
 * Works like near() without a limit on the distance. The order counts, so the reverse order needs
 * a pattern of its own. The dot doesn't match a line break: "gucci\nbag" fails here and goes on to
 * the plain "bags" rule.
 */
const laterOnTheLine = (first: RegExp, second: RegExp) =>
  new RegExp(`(?:${first.source}).*(?:${second.source})`);

/**
 * Doesn't make a "junk_lot" by itself: the rule also wants a word for a lot, or a number of
 * things, within 30 characters. "ジャンク カメラ 1台" has neither and goes on to "camera_body".
 */
const JUNK = /ジャンク|junk/;
/**
 * Stands for two or more: "1台" fails, "5台" and "12 台" match. The part for two or more digits is
 * needed for numbers such as 10, whose last digit is outside 2 to 9.
 */
const A_NUMBER_OF_THINGS = /(?:[2-9]|\d{2,})\s*[点台個本]/;

/**
 * A device name decides nothing here unless an accessory word is near it. "iphone 15 本体 128gb" has
 * none, so it passes the accessory rules and reaches "mobile".
 */
const DEVICE =
  /iphone|ipad|galaxy|pixel|xperia|aquos|スマホ|スマートフォン|macbook|switch|ps5|ps4|カメラ|camera|apple ?watch|airpods|kindle/;
/**
 * May follow the device by up to 40 characters. The reverse order, as in "ケース iphone 15 用", has
 * its own shorter list in the rule and a limit of 20. The \b on both sides of "case" and "band"
 * keeps them from matching inside "showcase" or "husband".
 */
const DEVICE_ACCESSORY =
  /ケース|カバー|フィルム|保護|充電器|充電ケーブル|ケーブル|アダプタ|バンド|ベルト|ストラップ|スタンド|ホルダー|スキン|\bcase\b|cover|film|protector|charger|cable|adapter|\bband\b|strap|stand|holder|mount|\bskin\b/;

/**
 * A brand needs a word for a bag or wallet on the same line: "gucci t-shirt" has none and ends up
 * in "fashion". The brands in this list count both before and after that word.
 */
const LUXURY_BRAND =
  /louis ?vuitton|ルイ ?ヴィトン|gucci|グッチ|chanel|シャネル|hermes|hermès|エルメス|prada|プラダ/;
/**
 * These count only before the word for a bag or wallet: "dior bag" gives "luxury_bags", whereas
 * "bag dior" goes on to "bags".
 */
const MORE_LUXURY_BRANDS =
  /dior|ディオール|celine|セリーヌ|bottega|ボッテガ|fendi|フェンディ|balenciaga|バレンシアガ|saint laurent|サンローラン/;

/** Tried in this order on a text in lower case. The first match determines the category. */
export const BUILT_IN_CATEGORY_RULES: [PricingCategory, RegExp][] = [
  [
    "junk_lot",
    anyOf(
      near(JUNK, 30, /まとめ|大量|セット|\blot\b/),
      near(JUNK, 30, A_NUMBER_OF_THINGS),
      near(/まとめ|大量/, 30, JUNK),
    ),
  ],
  // Accessories come before the devices that they belong to.
  [
    "accessories",
    anyOf(
      near(DEVICE, 40, DEVICE_ACCESSORY),
      near(
        /ケース|カバー|保護フィルム|充電器|ケーブル|\bcase\b|cover|charger|cable|strap/,
        20,
        /iphone|ipad|galaxy|pixel|macbook|switch|apple ?watch|airpods/,
      ),
      /モバイルバッテリー|power ?bank/,
      near(/コンタクト/, 4, /ケース/),
    ),
  ],
  [
    "accessories",
    anyOf(
      near(
        /switch|ps5|ps4|playstation|nintendo|3ds|xbox/,
        30,
        /ソフト|software|game ?card|パッケージ版|カセット|ディスク/,
      ),
      near(/ソフト|カセット/, 20, /switch|ps5|ps4/),
    ),
  ],
  ["headphones", /コントローラー|controller|joy-?con|プロコン|dualsense/],
  [
    "car_parts",
    /ホイール|タイヤ|マフラー|ヘッドライト|テールランプ|バンパー|エアロ|サスペンション|車高調|ブレーキパッド|純正部品|カーパーツ|car part|\bwheels?\b|exhaust|headlight|bumper|coilover/,
  ],
  [
    "car_accessories",
    /カーナビ|ドライブレコーダー|ドラレコ|カーオーディオ|車載|dash ?cam|car navigation|car audio|car charger/,
  ],
  [
    "motorbike_gear",
    /ヘルメット|バイク用品|バイクパーツ|バイクウェア|ライディング|helmet|motorcycle|motorbike/,
  ],
  [
    "bicycle_parts",
    /自転車|ロードバイク|クロスバイク|ディレイラー|derailleur|bicycle|road bike|cycling/,
  ],
  [
    "pc_parts",
    /グラフィックボード|グラボ|\bgpu\b|\b[rg]tx ?\d|radeon|ryzen|core ?i[3579]|マザーボード|motherboard|\bddr[345]\b|\bssd\b|\bhdd\b|電源ユニット|モニター|monitor|キーボード|keyboard|マウス|\bmouse\b/,
  ],
  ["phone_accessories", /充電器|ケーブル|charger|usb[- ]?c|lightning/],
  ["bags", /カメラバッグ|camera bag|カメラリュック/],
  [
    "accessories",
    anyOf(
      near(/レンズ|\blens/, 10, /フィルター|キャップ|フード|filter|\bcap\b|hood/),
      near(/フィルター|filter/, 6, /\d\d\s?mm/),
    ),
  ],
  ["cosmetics", /コンタクトレンズ|contact lens|カラコン/],
  [
    "trading_cards",
    /トレカ|ポケカ|ポケモンカード|pokemon card|pokémon card|遊戯王|yu-?gi-?oh|ワンピースカード|one piece card|デュエマ|\bpsa ?10\b|trading card/,
  ],
  [
    "luxury_bags",
    anyOf(
      laterOnTheLine(
        anyOf(LUXURY_BRAND, MORE_LUXURY_BRANDS),
        /バッグ|財布|bag|wallet|ウォレット|ポーチ|pouch/,
      ),
      laterOnTheLine(/バッグ|財布|bag|wallet/, LUXURY_BRAND),
    ),
  ],
  ["watch", /腕時計|時計|watch|g-?shock|seiko|casio|citizen/],
  ["camera_lens", /レンズ|\blens\b/],
  ["drone", /ドローン|drone|\bdji\b/],
  ["camera_body", /カメラ|一眼|mirrorless|dslr|camera/],
  ["tablet", /ipad|タブレット|tablet/],
  ["mobile", /iphone|スマホ|スマートフォン|smartphone|android|galaxy|pixel/],
  [
    "laptop",
    /macbook|mac ?mini|imac|mac studio|laptop|ノートパソコン|ノートpc|thinkpad|デスクトップpc|desktop pc/,
  ],
  ["headphones", /イヤホン|ヘッドホン|headphone|earphone|earbud|airpods/],
  ["gaming_console", /switch|playstation|ps5|ps4|nintendo|xbox/],
  ["figures_anime", /フィギュア|figure|ガンプラ|gunpla|プラモ|アニメ|anime/],
  ["shoes", /スニーカー|シューズ|靴|sneaker|shoe/],
  ["bags", /バッグ|リュック|財布|\bbag|wallet|backpack/],
  ["jewelry", /ネックレス|指輪|リング|ピアス|necklace|\brings?\b|earring|jewel/],
  ["beauty_device", /美顔器|ドライヤー|ヘアアイロン|beauty device|hair dryer/],
  ["supplements", /サプリ|supplement|vitamin/],
  [
    "cosmetics",
    /化粧|コスメ|スキンケア|日焼け止め|美容液|化粧水|乳液|シャンプー|cosmetic|skincare|sunscreen|serum|lotion|shampoo|\bspf ?\d|ビオレ|アネッサ|肌ラボ|キュレル|biore|anessa/,
  ],
  ["home_appliance", /炊飯器|掃除機|家電|rice cooker|vacuum|appliance|kettle/],
  ["kitchenware", /包丁|鍋|フライパン|食器|knife|frying pan|kitchen/],
  ["toys", /おもちゃ|玩具|ゲーム|\btoys?\b|\bgame|lego|pokemon|ポケモン/],
  ["stationery", /文房具|ボールペン|万年筆|stationery|\bpens?\b/],
  ["books", /書籍|単行本|文庫|漫画|\bbooks?\b|manga/],
  ["baby_products", /ベビー|赤ちゃん|\bbaby/],
  ["pet_supplies", /ペット|犬用|猫用|\bpet\b/],
  ["perfume", /香水|フレグランス|perfume|fragrance|eau de/],
  ["eyewear", /サングラス|メガネ|眼鏡|sunglasses|eyeglasses/],
  [
    "audio",
    /アンプ|スピーカー|ターンテーブル|レコードプレーヤー|オーディオ|amplifier|speaker|turntable|hi-?fi/,
  ],
  ["fishing", /釣り|釣具|リール|ロッド|ルアー|fishing|\breel\b|\blure\b/],
  ["golf", /ゴルフ|golf|パター|putter/],
  [
    "musical_instruments",
    /ギター|ベース|エフェクター|シンセ|電子ピアノ|ドラム|ウクレレ|サックス|guitar|effector|synth|ukulele|saxophone|instrument/,
  ],
  [
    "camping_outdoor",
    /キャンプ|テント|寝袋|シュラフ|ランタン|アウトドア|スノーピーク|camping|\btent\b|lantern|outdoor/,
  ],
  [
    "tools_diy",
    /工具|電動ドリル|インパクトドライバー|レンチ|マキタ|makita|hikoki|tool ?set|\bdrill\b|wrench/,
  ],
  [
    "electronics_parts",
    /電子部品|基板|コンデンサ|真空管|arduino|raspberry ?pi|電池|battery|batteries/,
  ],
  [
    "home_interior",
    /家具|インテリア|照明|カーテン|ラグ|クッション|furniture|interior|\blamp\b|curtain/,
  ],
  ["garden", /園芸|ガーデニング|盆栽|植木鉢|gardening|bonsai|planter/],
  ["health_care", /血圧計|体温計|マッサージ|電動歯ブラシ|massager|toothbrush|thermometer/],
  ["kids_fashion", /キッズ|子供服|kids|children['’]?s (?:clothes|wear)/],
  ["kimono", /着物|浴衣|kimono|yukata/],
  ["food_snacks", /お菓子|食品|抹茶|茶葉|調味料|ラーメン|snack|matcha|candy|chocolate/],
  ["collectibles", /骨董|古銭|切手|アンティーク|記念硬貨|antique/],
  ["media", /\bcd\b|dvd|blu-?ray|ブルーレイ|レコード|vinyl/],
  ["sports_gear", /スポーツ|\bsports?\b/],
  ["fashion", /シャツ|ジャケット|パーカー|ワンピース|shirt|jacket|hoodie|dress|uniqlo|ユニクロ/],
];

/**
 * Joins the sources of several patterns into one expression, so a single matching word is enough.
 * A source carries no flags, so "i" has to be given to the joined expression; without it "SONY TV"
 * would not match `\btv\b`.
 */
const BULKY = new RegExp(
  [
    /自転車|ロードバイク|ベビーカー|チャイルドシート|家具|ソファ|マットレス|スーツケース|キャリーケース/,
    /ゴルフバッグ|ゴルフクラブ|ドライバー.{0,6}(?:ゴルフ|golf)|釣り?竿|ギター|ピアノ|電子ドラム/,
    /タイヤ|ホイール|バンパー|マフラー.{0,6}(?:車|バイク|exhaust)|エンジン/,
    /液晶テレビ|テレビ|モニター|冷蔵庫|洗濯機|電子レンジ|エアコン|プリンター|ミシン|テント|大型|特大/,
    /bicycle|stroller|child seat|car seat|furniture|sofa|mattress|suitcase|golf bag|golf club/,
    /fishing rod|guitar|piano|\bt[iy]res?\b|alloy wheel|bumper|exhaust|\bengine\b|\btv\b|monitor/,
    /fridge|refrigerator|washing machine|microwave|air ?conditioner|printer|sewing machine/,
    /\btent\b|oversized/,
  ]
    .map(({ source }) => source)
    .join("|"),
  "i",
);

/** True when a text mentions an item too large for a standard parcel. */
export const isOversizedItem = (text: string): boolean => BULKY.test(text);

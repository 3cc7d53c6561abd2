import { listSetting, setting } from "./settings";

/** Host of the Japanese auction site's lots, also with "page." before it. */
export const YAHOO_AUCTIONS_HOST = setting("YAHOO_AUCTIONS_HOST", "auctions.yahoo.co.jp");

/** Japanese auction and flea-market sites, whose items have their own service fee. */
export const AUCTION_FLEA_HOSTS = listSetting(
  "AUCTION_FLEA_HOSTS",
  "auctions.yahoo.co.jp,page.auctions.yahoo.co.jp,paypayfleamarket.yahoo.co.jp," +
    "fleamarket.yahoo.co.jp,mercari.com,merc.li,mercari-shops.com,fril.jp,rakuma.rakuten.co.jp," +
    "mobaoku.jp,aucfan.com",
);

/** Japanese shops whose address doesn't end in ".jp". */
export const OTHER_JAPANESE_HOSTS = listSetting(
  "OTHER_JAPANESE_HOSTS",
  "jp.mercari.com,biccamera.com,yodobashi.com,uniqlo.com,muji.com,gu-global.com,edion.com," +
    "sofmap.com,kojima.net,ksdenki.com",
);

/** Public parcel tracking pages of the Japanese carriers. */
export const CARRIER_HOSTS = {
  yamato: setting("YAMATO_HOST", "toi.kuronekoyamato.co.jp"),
  japanpost: setting("JAPAN_POST_HOST", "trackings.post.japanpost.jp"),
  sagawa: setting("SAGAWA_HOST", "k2k.sagawa-exp.co.jp"),
};

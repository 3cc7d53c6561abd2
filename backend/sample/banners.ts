/*
 * Uploads sample banner pictures and films and builds the records that point to them. The table
 * pairs each banner's files with the fields that differ from the defaults, and addBanners walks
 * through it, storing the files of a banner first because its record needs their URLs. Placements
 * come from shared helpers, so the samples follow the site's own slots.
 */
import { readFile } from "node:fs/promises";
import { dirname, extname, join } from "node:path";
import { fileURLToPath } from "node:url";
import {
  categoryPlacement,
  HOME_BANNER_PLACEMENT,
  serviceBannerPlacement,
} from "../../src/banners/placements";
import { auctionPaths, proxyPaths, shopPaths } from "../../src/base/paths";
import { DAY_MS } from "../../src/lib/time";
import type { Files } from "../platform/files";
import { type Plain, Time } from "../platform/values";
import { PEOPLE } from "./people";

/** Created by `tools/banners.mjs`. */
const FOLDER = join(dirname(fileURLToPath(import.meta.url)), "banners");

/**
 * Looked up by the extension with its dot, in lower case. A new kind of file needs a row here, or
 * it is stored with an empty content type.
 */
const TYPES: Record<string, string> = {
  ".webp": "image/webp",
  ".png": "image/png",
  ".mp4": "video/mp4",
};

/**
 * These names become the beginnings of record fields, such as mediaUrl, mobilePath or posterUrl,
 * and also a part of the stored file's name.
 */
type Slot = "media" | "mobile" | "poster";

/** A file, with its size if the record stores one. */
type SampleFile = [name: string, width?: number, height?: number];

/**
 * Three shades per ground, which addBanners writes unchanged to both the left and the right edge
 * of a banner.
 */
const SAND = ["#DDD2BE", "#EBE2D2", "#F1EADC"];
const MIST = ["#C9D0DA", "#D8DEE6", "#E3E7EB"];
const STONE = ["#D3CDC8", "#E0DCD8", "#E9E6E2"];

/**
 * Every slot is optional, so a banner may have no files at all. What stands in fields wins over
 * the defaults and over the values taken from the files.
 */
type SampleBanner = Partial<Record<Slot, SampleFile>> & { ground?: string[]; fields: Plain };

const home = HOME_BANNER_PLACEMENT;
const shop = serviceBannerPlacement("shop");
const proxy = serviceBannerPlacement("proxy");
const cameras = categoryPlacement("cameras-photography");
/**
 * Taken once on import, so all periods share one reference: "new-year" ended 5 days before it and
 * "next-week" starts 6 days after it.
 */
const now = Date.now();

/**
 * The keys become part of record ids and file paths, so they must be unique and fit for a path.
 * Several banners may name the same source file, since each stores its own copy.
 */
const BANNERS: Record<string, SampleBanner> = {
  "from-japan": {
    media: ["from-japan.webp", 1920, 810],
    mobile: ["from-japan-phone.webp", 1080, 1220],
    ground: MIST,
    fields: {
      placement: home,
      // Long enough to read while the rest of the site loads.
      durationSec: 12,
      headlineEn: "Anything from Japan, at your door",
      headlineBn: "জাপানের যেকোনো পণ্য, আপনার দরজায়",
      subtextEn: "Send us a link and see the full price in Taka.",
      subtextBn: "লিংক পাঠান, টাকায় পুরো দাম দেখুন।",
      ctaEn: "See your price",
      ctaBn: "দাম দেখুন",
      ctaHref: proxyPaths.request,
    },
  },
  "new-today": {
    media: ["new-today.mp4", 1280, 540],
    mobile: ["new-today-phone.mp4", 540, 610],
    poster: ["new-today.webp"],
    ground: SAND,
    fields: {
      placement: home,
      order: 1,
      kind: "animation",
      headlineEn: "New in Dhaka today",
      headlineBn: "আজই ঢাকায় এসেছে",
      subtextEn: "Ready stock, with you in 2–3 days.",
      subtextBn: "রেডি স্টক, পৌঁছে যাবে ২–৩ দিনে।",
      ctaEn: "Shop ready stock",
      ctaBn: "রেডি স্টক দেখুন",
      ctaHref: shopPaths.home,
    },
  },
  "the-way-here": {
    media: ["the-way-here.mp4", 1280, 720],
    poster: ["the-way-here.webp"],
    ground: MIST,
    fields: { placement: home, order: 2, kind: "video", fit: "whole", durationSec: 10 },
  },
  "new-year": {
    media: ["from-japan.webp", 1920, 810],
    ground: MIST,
    fields: {
      placement: home,
      order: 3,
      headlineEn: "New Year sale",
      headlineBn: "নববর্ষের অফার",
      startAt: now - 20 * DAY_MS,
      endAt: now - 5 * DAY_MS,
    },
  },
  "next-week": {
    media: ["from-japan.webp", 1920, 810],
    ground: MIST,
    fields: {
      placement: home,
      order: 4,
      headlineEn: "Bag week",
      headlineBn: "ব্যাগের সপ্তাহ",
      startAt: now + 6 * DAY_MS,
      endAt: now + 13 * DAY_MS,
    },
  },

  "in-dhaka": {
    media: ["in-dhaka.webp", 1920, 384],
    mobile: ["in-dhaka-phone.webp", 1080, 270],
    ground: SAND,
    fields: {
      placement: shop,
      fit: "whole",
      ctaHref: `${shopPaths.home}?deal=1`,
    },
  },
  bags: {
    media: ["bags.webp", 1920, 384],
    mobile: ["bags-phone.webp", 1080, 270],
    ground: MIST,
    fields: { placement: categoryPlacement("bags-wallets-travel"), fit: "whole" },
  },
  "no-picture-yet": {
    fields: { placement: shop, order: 1, active: false, headlineEn: "Eid gifts" },
  },

  "send-a-link": {
    media: ["send-a-link.webp", 1920, 384],
    mobile: ["send-a-link-phone.webp", 1080, 270],
    ground: MIST,
    fields: {
      placement: proxy,
      fit: "whole",
      ctaHref: proxyPaths.request,
    },
  },
  "how-it-comes": {
    media: ["the-way-here.mp4", 1280, 720],
    poster: ["the-way-here.webp"],
    ground: MIST,
    fields: { placement: proxy, order: 1, kind: "video", fit: "whole", durationSec: 10 },
  },

  "live-lots": {
    media: ["live-lots.png", 1920, 384],
    mobile: ["live-lots-phone.png", 1080, 270],
    ground: STONE,
    fields: {
      placement: serviceBannerPlacement("auction"),
      fit: "whole",
      ctaHref: auctionPaths.home,
    },
  },

  "film-cameras": {
    media: ["film-cameras.webp", 1920, 384],
    mobile: ["film-cameras-phone.webp", 1080, 270],
    ground: STONE,
    fields: { placement: cameras, fit: "whole" },
  },
  "a-short-film": {
    poster: ["film-cameras.webp"],
    ground: STONE,
    fields: {
      placement: cameras,
      order: 1,
      kind: "youtube",
      youtubeId: "aqz-KE-bpKQ",
    },
  },
};

/** Stores the banners' files and returns their records. */
export async function addBanners(files: Files): Promise<Record<string, Plain>> {
  // Width and height fall back to 0 for files listed by name only, which marks the size as
  // unknown.
  const keep = async (id: string, slot: Slot, [name, width = 0, height = 0]: SampleFile) => {
    // Path built from banner, slot and extension: the phone picture of "bags" goes to
    // hero-banners/sample-bags-mobile.webp. The source name is left out, which keeps copies of one
    // picture apart.
    const path = `hero-banners/sample-${id}-${slot}${extname(name)}`;
    // The cache header lets browsers keep a file for a year without asking again, so a changed
    // picture under the same path may not show up for those who have seen it.
    const url = await files.put(path, await readFile(join(FOLDER, name)), {
      contentType: TYPES[extname(name)] ?? "",
      cacheControl: "public, max-age=31536000, immutable",
    });
    // For the media slot this gives mediaW and mediaH. They are added only if the width is above
    // 0, so a poster without a size gets just its URL and path.
    const size = { [`${slot}W`]: width, [`${slot}H`]: height };
    return { [`${slot}Url`]: url, [`${slot}Path`]: path, ...(width > 0 && size) };
  };
  // Taking ground and fields out first leaves only file slots in the rest, which is what the loop
  // below relies on. Any new property of SampleBanner that isn't a file must be taken out here
  // too.
  const records = Object.entries(BANNERS).map(async ([id, { ground = [], fields, ...slots }]) => {
    // Object.entries types its keys as plain strings, hence the cast to Slot.
    const kept = await Promise.all(
      Object.entries(slots).map(([slot, file]) => keep(id, slot as Slot, file)),
    );
    // Later spreads win: defaults first, then what the files gave, then the banner's own fields.
    // So "the-way-here" turns kind from "image" into "video", while a banner without files simply
    // adds nothing in the middle.
    const record: Plain = {
      order: 0,
      active: true,
      kind: "image",
      fit: "fill",
      tone: "dark",
      overlay: 0,
      durationSec: 7,
      startAt: 0,
      endAt: 0,
      edgeL: ground,
      edgeR: ground,
      updatedAt: new Time(now),
      updatedBy: PEOPLE.owner.name,
      ...Object.assign({}, ...kept),
      ...fields,
    };
    return [`heroBanners/sample-${id}`, record] as const;
  });
  // All banners are stored at the same time, and one file that can't be read or stored rejects the
  // whole call.
  return Object.fromEntries(await Promise.all(records));
}

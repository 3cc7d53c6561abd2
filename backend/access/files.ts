import { BANNER_FOLDER, BANNER_VIDEO_FILE_LIMIT } from "../../src/banners/banner-file";
import { MAX_SLIP_BYTES, SLIP_FOLDER, SLIP_TYPES } from "../../src/older/picks/deposit-slip";
import { isPayable, toPicksOrder } from "../../src/older/picks/picks-order";
import { PAYMENT_PROOFS } from "../../src/order/chat-order-draft";
import { MAX_DAILY_ITEM_IMAGE_BYTES } from "../../src/picks/daily-item";
import { MAX_ITEM_REVIEW_PHOTO_BYTES } from "../../src/picks/item-review";
import { KYC_PDF_MAX_BYTES } from "../../src/seller/seller-kyc";
import { MAX_VIDEO_BYTES, VIDEO_FOLDER } from "../../src/shop/product-video";
import type { FileAccess } from "../platform/files";
import type { Plain } from "../platform/values";
import { activeStaff, anyone, master, type Rule, staff } from "./rules";
import { Visitor } from "./visitor";

type FileRule = {
  /** Start of the path. `{uid}` stands for the visitor's user id, so such a folder is their own. */
  under: string;
  read: Rule[];
  write: Rule[];
  maxBytes: number;
  /** For pictures; `MAX_PIXELS` if not given. */
  maxPixels?: number;
  types: RegExp;
  /** True if the file can't be replaced because others rely on its content. */
  stays?: boolean;
  /**
   * Who may delete a file, if not everyone who may write it. Nobody may delete a file with
   * `stays`.
   */
  remove?: Rule[];
};

const MEGABYTE = 1024 * 1024;

/** The largest photos that most phones take. Showing one needs four bytes for each pixel. */
const MAX_PIXELS = 50_000_000;

/**
 * Excludes SVG images, which may contain scripts. The hosted platform's expressions can't look
 * ahead.
 */
const PHOTO = /^image\/([a-rt-z]|s[a-uw-z])[\w.+-]*$/i;

/**
 * A proof can't change after staff have checked it. By then the order's id may be public in a
 * review.
 */
const forUnpaidOrder: Rule = {
  document({ read }, _data, path) {
    const [, id = ""] = path.split("/");
    const order = read(`orders/${id}`);
    return order !== null && isPayable(toPicksOrder(id, order));
  },
  query: () => false,
  text: () => "isForUnpaidOrder()",
};

/** Photos as the browser prepares them for upload. */
const ownPhotos = (folder: string, maxBytes: number): FileRule => ({
  under: `${folder}/{uid}/`,
  read: [anyone],
  write: [anyone],
  maxBytes,
  maxPixels: 8_000_000,
  types: /^image\/jpeg$/,
  stays: true,
});

/** Photos by staff. These may be larger: some browsers can't shrink a phone's photo. */
const ownStaffPhotos = (folder: string): FileRule => ({
  ...ownPhotos(folder, 15 * MEGABYTE),
  maxPixels: MAX_PIXELS,
  write: [activeStaff],
});

/**
 * Who may read and write which files. A download address with a token works without these rights.
 */
export const FILE_RULES: FileRule[] = [
  {
    under: "public/",
    read: [anyone],
    write: [],
    maxBytes: 0,
    types: /^$/,
  },
  ownPhotos("v4-listings", 5 * MEGABYTE),
  {
    under: `${VIDEO_FOLDER}{uid}/`,
    read: [anyone],
    write: [anyone],
    maxBytes: MAX_VIDEO_BYTES,
    types: /^video\/(mp4|webm|quicktime)$/,
    stays: true,
  },
  ownPhotos("v4-review-photos", 2.5 * MEGABYTE),
  ownStaffPhotos("profiles"),
  ownStaffPhotos("attendance"),
  {
    under: "v4-seller-kyc/{uid}/",
    read: [anyone],
    write: [anyone],
    maxBytes: KYC_PDF_MAX_BYTES,
    types: /^(image\/jpeg|application\/pdf)$/,
    stays: true,
  },
  {
    // Other people's files.
    under: "v4-seller-kyc/",
    read: [staff("marketplace")],
    write: [],
    maxBytes: 0,
    types: /^$/,
  },
  {
    // Screenshots from chats, which only the back end stores.
    under: `${PAYMENT_PROOFS}/`,
    read: [staff("marketplace"), staff("messenger")],
    write: [],
    maxBytes: 0,
    types: /^$/,
  },
  {
    // Guests may review their purchases too.
    under: "reviews/",
    read: [anyone],
    write: [anyone],
    maxBytes: MAX_ITEM_REVIEW_PHOTO_BYTES,
    types: PHOTO,
    stays: true,
  },
  {
    // Deposit slips, including those of guests. A new slip replaces the earlier one.
    under: SLIP_FOLDER,
    read: [staff("orders")],
    write: [forUnpaidOrder],
    maxBytes: MAX_SLIP_BYTES,
    types: new RegExp(`^(${SLIP_TYPES.join("|")})$`),
    remove: [],
  },
  {
    under: "dailyItems/",
    read: [anyone],
    write: [staff("products", "manage")],
    maxBytes: MAX_DAILY_ITEM_IMAGE_BYTES,
    types: PHOTO,
  },
  {
    // Browsers cache banners for a year, so each new one needs a new name.
    under: BANNER_FOLDER,
    read: [anyone],
    write: [master],
    maxBytes: BANNER_VIDEO_FILE_LIMIT,
    types: /^(image\/(webp|jpeg|png|gif)|video\/(mp4|webm))$/,
    stays: true,
    remove: [staff("hero", "manage")],
  },
];

/** The most pixels that a picture may have which a browser stores under this path. */
export function maxPixelsOf(path: string): number {
  const rule = FILE_RULES.find(
    ({ under, write }) => write.length > 0 && path.startsWith(under.replace("{uid}/", "")),
  );
  return rule ? (rule.maxPixels ?? MAX_PIXELS) : Number.POSITIVE_INFINITY;
}

/** Who may delete a file of this folder. */
export const removersOf = ({ remove, stays, write }: FileRule): Rule[] =>
  remove ?? (stays ? [] : write);

export function fileAccess(read: (path: string) => Plain | null): FileAccess {
  const ruleFor = (visitor: Visitor, path: string) =>
    FILE_RULES.find(({ under }) => path.startsWith(under.replace("{uid}", visitor.uid ?? "\0")));
  const isAllowed = (rules: Rule[], visitor: Visitor, path: string) =>
    rules.some((rule) => rule.document(visitor, {}, path));
  return {
    mayRead(caller, path) {
      const visitor = new Visitor(caller, read);
      return isAllowed(ruleFor(visitor, path)?.read ?? [], visitor, path);
    },
    mayWrite(caller, path, file) {
      const visitor = new Visitor(caller, read);
      const rule = ruleFor(visitor, path);
      if (!rule || visitor.isBlocked) return false;
      if (!file) return isAllowed(removersOf(rule), visitor, path);
      if (!isAllowed(rule.write, visitor, path) || (rule.stays && file.replaces)) return false;
      const { size, contentType, pixels = 0 } = file;
      const { maxBytes, maxPixels = MAX_PIXELS, types } = rule;
      return size <= maxBytes && pixels <= maxPixels && types.test(contentType);
    },
  };
}

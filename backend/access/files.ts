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
import { Visitor } from "./visitor";

type FileRule = {
  /** Start of the path; `{uid}` stands for the visitor's user id. */
  under: string;
  read: (visitor: Visitor) => boolean;
  write: (visitor: Visitor, path: string) => boolean;
  maxBytes: number;
  types: RegExp;
  /** True if the file can't be replaced because others rely on its content. */
  stays?: boolean;
  /**
   * Who may delete a file, if not everyone who may write it. Nobody may delete a file with
   * `stays`.
   */
  remove?: (visitor: Visitor) => boolean;
};

const MEGABYTE = 1024 * 1024;

/** Excludes SVG images, which may contain scripts. */
const PHOTO = /^image\/(?!svg)[\w.+-]+$/i;

const isSignedIn = ({ uid }: Visitor): boolean => uid !== null;

/**
 * A proof can't change after staff have checked it. By then the order's id may be public in a
 * review.
 */
function isForUnpaidOrder({ read }: Visitor, path: string): boolean {
  const [, id = ""] = path.split("/");
  const order = read(`orders/${id}`);
  return order !== null && isPayable(toPicksOrder(id, order));
}

/** Photos as the browser prepares them for upload. */
const ownPhotos = (folder: string, maxBytes: number): FileRule => ({
  under: `${folder}/{uid}/`,
  read: isSignedIn,
  write: isSignedIn,
  maxBytes,
  types: /^image\/jpeg$/,
  stays: true,
});

/** Photos by staff. These may be larger: some browsers can't shrink a phone's photo. */
const ownStaffPhotos = (folder: string): FileRule => ({
  ...ownPhotos(folder, 15 * MEGABYTE),
  write: (visitor) => visitor.isStaff,
});

/**
 * Who may read and write which files. A download address with a token works without these rights.
 */
export const FILE_RULES: FileRule[] = [
  {
    under: "public/",
    read: () => true,
    write: () => false,
    maxBytes: 0,
    types: /^$/,
  },
  ownPhotos("v4-listings", 5 * MEGABYTE),
  {
    under: `${VIDEO_FOLDER}{uid}/`,
    read: isSignedIn,
    write: isSignedIn,
    maxBytes: MAX_VIDEO_BYTES,
    types: /^video\/(mp4|webm|quicktime)$/,
    stays: true,
  },
  ownPhotos("v4-review-photos", 2.5 * MEGABYTE),
  ownStaffPhotos("profiles"),
  ownStaffPhotos("attendance"),
  {
    under: "v4-seller-kyc/{uid}/",
    read: isSignedIn,
    write: isSignedIn,
    maxBytes: KYC_PDF_MAX_BYTES,
    types: /^(image\/jpeg|application\/pdf)$/,
    stays: true,
  },
  {
    // Other people's files.
    under: "v4-seller-kyc/",
    read: (visitor) => visitor.may("marketplace"),
    write: () => false,
    maxBytes: 0,
    types: /^$/,
  },
  {
    // Screenshots from chats, which only the back end stores.
    under: `${PAYMENT_PROOFS}/`,
    read: (visitor) => visitor.may("marketplace") || visitor.may("messenger"),
    write: () => false,
    maxBytes: 0,
    types: /^$/,
  },
  {
    // Guests may review their purchases too.
    under: "reviews/",
    read: () => true,
    write: () => true,
    maxBytes: MAX_ITEM_REVIEW_PHOTO_BYTES,
    types: PHOTO,
    stays: true,
  },
  {
    // Deposit slips, including those of guests. A new slip replaces the earlier one.
    under: SLIP_FOLDER,
    read: (visitor) => visitor.may("orders"),
    write: isForUnpaidOrder,
    maxBytes: MAX_SLIP_BYTES,
    types: new RegExp(`^(${SLIP_TYPES.join("|")})$`),
    remove: () => false,
  },
  {
    under: "dailyItems/",
    read: () => true,
    write: (visitor) => visitor.may("products", "manage"),
    maxBytes: MAX_DAILY_ITEM_IMAGE_BYTES,
    types: PHOTO,
  },
  {
    // Browsers cache banners for a year, so each new one needs a new name.
    under: BANNER_FOLDER,
    read: () => true,
    write: (visitor) => visitor.isMaster,
    maxBytes: BANNER_VIDEO_FILE_LIMIT,
    types: /^(image\/(webp|jpeg|png|gif)|video\/(mp4|webm))$/,
    stays: true,
    remove: (visitor) => visitor.may("hero", "manage"),
  },
];

export function fileAccess(read: (path: string) => Plain | null): FileAccess {
  const ruleFor = (visitor: Visitor, path: string) =>
    FILE_RULES.find(({ under }) => path.startsWith(under.replace("{uid}", visitor.uid ?? "\0")));
  return {
    mayRead(caller, path) {
      const visitor = new Visitor(caller, read);
      return ruleFor(visitor, path)?.read(visitor) ?? false;
    },
    mayWrite(caller, path, file) {
      const visitor = new Visitor(caller, read);
      const rule = ruleFor(visitor, path);
      if (!rule || visitor.isBlocked) return false;
      if (!file && (rule.stays || rule.remove)) return rule.remove?.(visitor) ?? false;
      if (!rule.write(visitor, path) || (rule.stays && file?.replaces)) return false;
      return !file || (file.size <= rule.maxBytes && rule.types.test(file.contentType));
    },
  };
}

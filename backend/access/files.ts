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
  /** The beginning of the path; `{uid}` stands for the visitor's own user id. */
  under: string;
  read: (visitor: Visitor) => boolean;
  write: (visitor: Visitor, path: string) => boolean;
  maxBytes: number;
  types: RegExp;
  /** Nobody replaces the file: others rely on what it shows. */
  stays?: boolean;
  /** Who may delete a file, unless whoever may write it; of one that stays, nobody may. */
  remove?: (visitor: Visitor) => boolean;
};

const MEGABYTE = 1024 * 1024;

/** Drawings in SVG may hold scripts. */
const PHOTO = /^image\/(?!svg)[\w.+-]+$/i;

const isSignedIn = ({ uid }: Visitor): boolean => uid !== null;

/** What staff have looked at stays: by then a review tells everybody the order's id. */
function isForUnpaidOrder({ read }: Visitor, path: string): boolean {
  const [, id = ""] = path.split("/");
  const order = read(`orders/${id}`);
  return order !== null && isPayable(toPicksOrder(id, order));
}

/** Photos as the browser prepares them. */
const ownPhotos = (folder: string, maxBytes: number): FileRule => ({
  under: `${folder}/{uid}/`,
  read: isSignedIn,
  write: isSignedIn,
  maxBytes,
  types: /^image\/jpeg$/,
  stays: true,
});

/** Photos of the team; one that a browser can't shrink comes as the phone has taken it. */
const ownStaffPhotos = (folder: string): FileRule => ({
  ...ownPhotos(folder, 15 * MEGABYTE),
  write: (visitor) => visitor.isStaff,
});

/** Who may keep and read which files. A download address that carries its token opens by itself. */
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
    // Those of all others.
    under: "v4-seller-kyc/",
    read: (visitor) => visitor.may("marketplace"),
    write: () => false,
    maxBytes: 0,
    types: /^$/,
  },
  {
    // Screenshots from chats: the back end alone keeps them.
    under: `${PAYMENT_PROOFS}/`,
    read: (visitor) => visitor.may("marketplace") || visitor.may("messenger"),
    write: () => false,
    maxBytes: 0,
    types: /^$/,
  },
  {
    // Guests review what they have bought, too.
    under: "reviews/",
    read: () => true,
    write: () => true,
    maxBytes: MAX_ITEM_REVIEW_PHOTO_BYTES,
    types: PHOTO,
    stays: true,
  },
  {
    // Deposit slips, of guests too; a new one takes the place of an earlier one.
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
    // Browsers keep them for a year, so that each has a name of its own.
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

/*
 * Turns a filled-in seller application into a stored one: it uploads the identity documents,
 * writes a KYC record with their paths, and then marks the user's profile as pending. Each step
 * waits for the one before, so a failed upload or write stops the rest and the profile isn't
 * marked. The profile receives only a summary of the KYC record. Failures come back as a Result
 * with a sentence for the applicant.
 */
import type { User } from "firebase/auth";
import { doc, serverTimestamp } from "firebase/firestore";
import { ensureV4UserProfile } from "../account/change-profile";
import { resizeImageToJpeg } from "../lib/photos";
import { attempt, type Result, refuse } from "../lib/result";
import { db } from "../platform/handles";
import { storeFile } from "../platform/upload-file";
import { randomId } from "../platform/upload-images";
import { setNow, updateNow } from "../platform/write-now";
import type { SellerApplicationForm } from "./seller-application";
import {
  buildSellerKycRecord,
  isPdf,
  type KycDocumentFiles,
  type SellerKycForm,
} from "./seller-kyc";

export type KycSubmitProgress =
  "uploading-nid-front" | "uploading-nid-back" | "uploading-licence" | "saving";

const PHOTO_MAX_SIDE = 2_000;
const PHOTO_QUALITY = 0.88;

/** Uploads a document that only the applicant and staff can read; returns its path. */
async function uploadKycDocument(
  uid: string,
  kind: "nid-front" | "nid-back" | "trade-licence",
  file: File,
): Promise<string> {
  // A PDF can't be redrawn as a picture and goes up unchanged. Anything else becomes a JPEG, so
  // the extension follows the content and not the file's name: nid.png is stored as .jpg.
  const content = isPdf(file) ? file : await resizeImageToJpeg(file, PHOTO_MAX_SIDE, PHOTO_QUALITY);
  // The random part gives each upload its own path, so a second application doesn't overwrite the
  // files of the first.
  const path = `v4-seller-kyc/${uid}/${kind}-${randomId()}.${isPdf(file) ? "pdf" : "jpg"}`;
  // Keeps shared caches from storing the document and makes browsers ask again before reusing it.
  await storeFile(path, content, undefined, "private, max-age=0");
  return path;
}

/**
 * Matches codes such as storage/unauthorized and permission-denied. An error that is null or has
 * no code counts as not refused.
 */
const isRefused = (error: unknown): boolean =>
  /unauthorized|permission/.test((error as { code?: string } | null)?.code ?? "");

/**
 * Submits a seller application. The documents are uploaded first, and the profile's status is set
 * last.
 */
export async function submitV4SellerApplication(
  user: User,
  application: SellerApplicationForm,
  kyc: SellerKycForm,
  { nidFront, nidBack, tradeLicence }: KycDocumentFiles,
  onProgress: (progress: KycSubmitProgress) => void = () => {},
): Promise<Result> {
  // Checked ahead of the first write, so an incomplete application leaves nothing behind. The
  // trade licence is optional.
  if (!nidFront || !nidBack)
    return refuse({ en: "Add both sides of your NID.", bn: "NID-র দুই পাশের ছবিই দিন।" });
  const { uid } = user;
  return attempt(
    async () => {
      await ensureV4UserProfile(user);
      onProgress("uploading-nid-front");
      const nidFrontPath = await uploadKycDocument(uid, "nid-front", nidFront);
      onProgress("uploading-nid-back");
      const nidBackPath = await uploadKycDocument(uid, "nid-back", nidBack);
      // Without a licence the step is not announced, and the empty value is passed on as its path.
      if (tradeLicence) onProgress("uploading-licence");
      const tradeLicencePath =
        tradeLicence && (await uploadKycDocument(uid, "trade-licence", tradeLicence));

      onProgress("saving");
      const record = buildSellerKycRecord(uid, kyc, {
        nidFrontPath,
        nidBackPath,
        tradeLicencePath,
      });
      await setNow(doc(db, "v4SellerKyc", uid), { ...record, submittedAt: serverTimestamp() });
      // The typed application is spread first, so the values taken from the KYC record win where
      // both have a field. A licence number without a file is enough for hasTradeLicence to be
      // true.
      await updateNow(doc(db, "v4Users", uid), {
        sellerApplicationStatus: "pending",
        sellerApplication: {
          ...application,
          contactName: record.legalName,
          district: record.businessDistrict,
          stockDistrict: record.stockDistrict,
          stockArea: record.stockArea,
          hasTradeLicence: Boolean(tradeLicencePath || record.tradeLicenceNumber),
          kycSubmitted: true,
          submittedAt: serverTimestamp(),
        },
        updatedAt: serverTimestamp(),
      });
    },
    {
      tag: "[v4 seller kyc] submit failed:",
      // A refusal gets its own text, since sending the same files again wouldn't help; other
      // failures are put down to the connection.
      fallback: (error) =>
        isRefused(error)
          ? {
              en: "Upload was refused. Make sure each photo is a JPG/PNG (PDF only for the trade licence, under 8 MB), then try again.",
              bn: "ফাইল নেওয়া যায়নি। ছবিগুলো JPG/PNG কি না দেখুন (শুধু ট্রেড লাইসেন্স PDF হতে পারে, ৮ MB-র কম), তারপর আবার চেষ্টা করুন।",
            }
          : {
              en: "Could not submit your application. Check your connection and try again.",
              bn: "আবেদন পাঠানো যায়নি। ইন্টারনেট সংযোগ দেখে আবার চেষ্টা করুন।",
            },
    },
  );
}

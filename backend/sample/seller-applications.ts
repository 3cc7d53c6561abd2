/*
 * Turns one list of sample applications into two sets of data: the selling status for user
 * profiles, and the identity records with their stored photos. The first is computed when the
 * module loads, while the second needs a file store and is made when addSellerIdentities is
 * called. Both read the same entries, so status, address and licence agree between a profile and
 * its identity record. Relative dates are also fixed at load, which gives both the same submission
 * time.
 */
import { readFile } from "node:fs/promises";
import { dirname, join } from "node:path";
import { fileURLToPath } from "node:url";
import { DAY_MS, HOUR_MS } from "../../src/lib/time";
import { EMPTY_SELLER_APPLICATION } from "../../src/seller/seller-application";
import { buildSellerKycRecord, EMPTY_KYC_FORM } from "../../src/seller/seller-kyc";
import type { Files } from "../platform/files";
import { type Plain, Time } from "../platform/values";
import { PEOPLE, type SamplePerson } from "./people";

/**
 * Resolved from the module's own location, so the photos are found whatever the working directory
 * is.
 */
const FOLDER = join(dirname(fileURLToPath(import.meta.url)), "identity");

const ago = (ms: number) => new Time(Date.now() - ms);

type SampleApplication = {
  person: SamplePerson;
  status: "pending" | "approved" | "rejected";
  submittedAt: Time;
  storeName: string;
  profileType: string;
  categoriesSummary: string;
  productsDescription: string;
  /** District, area and street. */
  address: [string, string, string];
  /**
   * Leaving this out means that the applicant has no trade licence: the profile says so, the form
   * gets an empty number, and no licence file is stored.
   */
  licence?: string;
  /** The team's message to the applicant. */
  note?: string;
  /**
   * A file in the identity folder to use as the front of the NID instead of "front.jpg".
   */
  front?: string;
};

/**
 * The const assertion keeps the status as the literal "approved". As a plain string it wouldn't
 * fit SampleApplication where the object is spread.
 */
const SELLS_SINCE_LAST_WEEK = { status: "approved", submittedAt: ago(8 * DAY_MS) } as const;

const SELLS_SINCE_SPRING = {
  status: "approved",
  submittedAt: new Time("2026-03-14T04:30:00Z"),
} as const;

/**
 * The position of an entry goes into its NID number, so an entry inserted in the middle changes
 * the numbers of those after it. A person should appear once, because both results are keyed by
 * user id and a later entry would replace an earlier one.
 */
const APPLICATIONS: SampleApplication[] = [
  {
    ...SELLS_SINCE_SPRING,
    person: PEOPLE.seller,
    storeName: "Akiba Point",
    profileType: "Business",
    categoriesSummary: "Cameras & Photography, Watches & Jewelry",
    productsDescription: "Cameras, lenses and watches that I bring from Tokyo myself.",
    address: ["Dhaka", "Dhanmondi", "House 22, Road 9/A"],
    licence: "TRAD/DSCC/004512/2025",
  },
  {
    ...SELLS_SINCE_SPRING,
    person: PEOPLE.beautySeller,
    storeName: "Hana House",
    profileType: "Business",
    categoriesSummary: "Health & Beauty",
    productsDescription: "Japanese skincare and cosmetics, all new and sealed.",
    address: ["Dhaka", "Gulshan", "Shop 14, Level 3, Gulshan Avenue"],
    licence: "TRAD/DNCC/018830/2025",
  },
  {
    ...SELLS_SINCE_SPRING,
    person: PEOPLE.homeSeller,
    storeName: "Machiya Home",
    profileType: "Individual",
    categoriesSummary: "Home & Living, Home Appliances",
    productsDescription: "Kitchen things, tableware and small appliances from Japan.",
    address: ["Chattogram", "Panchlaish", "House 5, Road 2"],
  },
  {
    ...SELLS_SINCE_LAST_WEEK,
    person: PEOPLE.bookSeller,
    storeName: "Kagaz",
    profileType: "Individual",
    categoriesSummary: "Books, Stationery & Hobbies",
    productsDescription: "Notebooks, pens and readers from Japan.",
    address: ["Dhaka", "Nilkhet", "Shop 31, Islamia Market"],
  },
  {
    ...SELLS_SINCE_LAST_WEEK,
    person: PEOPLE.bagSeller,
    storeName: "Kaban",
    profileType: "Individual",
    categoriesSummary: "Bags & Luggage",
    productsDescription: "Bags, rucksacks and suitcases, new.",
    address: ["Dhaka", "Banani", "House 9, Road 11"],
  },
  {
    ...SELLS_SINCE_LAST_WEEK,
    person: PEOPLE.gardenSeller,
    storeName: "Niwa",
    profileType: "Individual",
    categoriesSummary: "Home & Living",
    productsDescription: "Garden tools and seeds.",
    address: ["Dhaka", "Uttara", "House 40, Road 7, Sector 4"],
  },
  {
    person: PEOPLE.businessApplicant,
    status: "pending",
    submittedAt: ago(4 * DAY_MS),
    storeName: "Alam Trading",
    profileType: "Business",
    categoriesSummary: "Computers & Laptops, Mobile Phones & Tablets",
    productsDescription:
      "Refurbished laptops and tablets from Osaka.\nEach with a new battery and six months of warranty.",
    address: ["Chattogram", "Agrabad", "Floor 2, Jamuna Bhaban"],
    licence: "TRAD/CCC/007731/2026",
  },
  {
    person: PEOPLE.applicant,
    status: "pending",
    submittedAt: ago(5 * HOUR_MS),
    storeName: "Ruma’s Japan Corner",
    profileType: "Individual",
    categoriesSummary: "Toys, Kids & Baby, Books, Stationery & Hobbies",
    productsDescription:
      "Pens, notebooks and small toys from Osaka, all new. My sister sends them every month. ৳150 to ৳2,500.",
    address: ["Dhaka", "Mirpur", "House 14, Road 3, Section 10"],
  },
  {
    person: PEOPLE.rejectedApplicant,
    status: "rejected",
    submittedAt: ago(6 * DAY_MS),
    storeName: "Imran Electronics",
    profileType: "Business",
    categoriesSummary: "Mobile Phones & Tablets",
    productsDescription: "Used iPhones from Japan, tested, with a 7-day warranty.",
    address: ["Sylhet", "Zindabazar", "Shop 8, Al-Hamra Shopping City"],
    note: "The photo of your NID is blurred. Please take it again in daylight.",
    front: "blurred.jpg",
  },
];

const hasLicence = ({ licence }: SampleApplication): boolean => licence !== undefined;

/** The selling status in these people's profiles, by user id. */
export const sellerStatusFields: Record<string, Plain> = {
  // Applied before there was a form.
  [PEOPLE.earlyApplicant.uid]: { sellerApplicationStatus: "pending" },
  ...Object.fromEntries(
    APPLICATIONS.map((application) => {
      const { person, status, submittedAt, note = "", address } = application;
      const { storeName, profileType, categoriesSummary, productsDescription } = application;
      // The profile takes district and area only. The street goes into the identity record.
      const [district, area] = address;
      // Approval decides the role as well: pending and rejected applicants stay customers.
      const isApproved = status === "approved";
      // The empty application comes first and supplies the fields that aren't set here. For an
      // applicant who isn't approved, the spread of false adds nothing, so sellerApprovedAt is
      // missing rather than null. An approved one gets the time of submission as the time of
      // approval.
      const standing: Plain = {
        isSellerApproved: isApproved,
        role: isApproved ? "seller" : "customer",
        sellerApplicationStatus: status,
        sellerApplicationNote: note,
        ...(isApproved && { sellerApprovedAt: submittedAt }),
        sellerApplication: {
          ...EMPTY_SELLER_APPLICATION,
          storeName,
          profileType,
          categoriesSummary,
          productsDescription,
          district,
          contactName: person.name,
          availability: "Available quantity maintained by the seller",
          accuracyDeclared: true,
          stockDistrict: district,
          stockArea: area,
          hasTradeLicence: hasLicence(application),
          kycSubmitted: true,
          submittedAt,
        },
      };
      return [person.uid, standing];
    }),
  ),
};

/** Stores photos of the applicants' documents and returns their records. */
export async function addSellerIdentities(files: Files): Promise<Record<string, Plain>> {
  // Copies one file from the identity folder into the store and returns its new path, which the
  // record then refers to.
  const keep = async (uid: string, kind: string, name: string) => {
    // Any name that doesn't end in ".pdf" is stored as a JPEG, so pictures in the folder have to
    // be of that type.
    const type = name.endsWith(".pdf") ? "application/pdf" : "image/jpeg";
    // The name is built from the kind of document, and only the ending comes from the source file:
    // "blurred.jpg" as "nid-front" becomes "nid-front-sample.jpg" in the applicant's folder.
    // Loading again gives the same path.
    const path = `v4-seller-kyc/${uid}/${kind}-sample.${name.split(".").at(-1)}`;
    // These are identity papers: "private" keeps shared caches from storing them, and an age of 0
    // makes a browser ask again before it reuses its copy.
    await files.put(path, await readFile(join(FOLDER, name)), {
      contentType: type,
      cacheControl: "private, max-age=0",
    });
    return path;
  };
  // The applicants are handled at the same time, but the files of one applicant are stored one
  // after another, since each await in the record below waits for the one before.
  const records = APPLICATIONS.map(async ({ person, submittedAt, address, licence, front }, at) => {
    const { uid, name, phone } = person;
    const [businessDistrict, businessArea, businessAddress] = address;
    // Adding the position makes the NID numbers distinct: the first applicant gets 5501234560 and
    // the eighth 5501234567. Fields that aren't listed keep the values of the empty form.
    const form = {
      ...EMPTY_KYC_FORM,
      legalName: name,
      phone,
      businessDistrict,
      businessArea,
      businessAddress,
      nidNumber: String(5_501_234_560 + at),
      tradeLicenceNumber: licence ?? "",
    };
    // The paths exist only once the files are stored, so the uploads come before the record is
    // built. Without a licence nothing is uploaded and its path is null.
    const record = buildSellerKycRecord(uid, form, {
      nidFrontPath: await keep(uid, "nid-front", front ?? "front.jpg"),
      nidBackPath: await keep(uid, "nid-back", "back.jpg"),
      tradeLicencePath: licence ? await keep(uid, "trade-licence", "licence.pdf") : null,
    });
    // The submission time stands after the spread, so it wins over one that the built record may
    // carry and matches the profile.
    return [`v4SellerKyc/${uid}`, { ...record, submittedAt }] as const;
  });
  // If one file can't be read or stored, the whole call fails and returns no records. Nothing here
  // removes the photos that were already stored.
  return Object.fromEntries(await Promise.all(records));
}

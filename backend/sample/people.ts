/** The password of all sample people. The start command prints it. */
export const SAMPLE_PASSWORD = "zemora";

/**
 * The shape of each entry in PEOPLE. The satisfies clause there checks the entries against it
 * without widening them, so the literal ids stay in the types.
 */
export type SamplePerson = {
  /**
   * Other sample documents refer to a person by this id, for example as sellerId or addedBy, so it
   * must be unique among the entries.
   */
  uid: string;
  /**
   * Sample product requests copy the addresses of the two customers from here.
   */
  email: string;
  /**
   * Copied as text where a document stores a name, such as updatedBy of the prices, while uid is
   * what links documents to a person.
   */
  name: string;
  /**
   * Eleven digits in the local form that starts with 01. It is a string because a number would
   * lose the leading zero.
   */
  phone: string;
  /**
   * A description in words, not a permission: "a suspended customer" and "new seller who has to
   * change her store" are both free text. Tell people apart by their key or uid, not by this.
   */
  role: string;
};

/**
 * Other files write PEOPLE.seller or PEOPLE.staff instead of repeating an id. The as const makes
 * the entries readonly for the compiler, and satisfies reports a missing or misspelt field at
 * compile time. Keys and ids don't match word for word: beautySeller is sample-seller-2 and
 * bookSeller is sample-seller-4, so look an id up here rather than guess it.
 */
export const PEOPLE = {
  customer: {
    uid: "sample-customer",
    email: "customer@zemora.example",
    name: "Nusrat Jahan",
    phone: "01711000001",
    role: "customer",
  },
  otherCustomer: {
    uid: "sample-customer-2",
    email: "rafiq@zemora.example",
    name: "Rafiqul Islam",
    phone: "01811000002",
    role: "another customer",
  },
  suspended: {
    uid: "sample-suspended",
    email: "suspended@zemora.example",
    name: "Sabbir Hossain",
    phone: "01911000003",
    role: "a suspended customer",
  },
  seller: {
    uid: "sample-seller",
    email: "seller@zemora.example",
    name: "Tanvir Ahmed",
    phone: "01711000011",
    role: "seller",
  },
  beautySeller: {
    uid: "sample-seller-2",
    email: "beauty@zemora.example",
    name: "Farzana Akter",
    phone: "01811000012",
    role: "another seller",
  },
  homeSeller: {
    uid: "sample-seller-3",
    email: "home@zemora.example",
    name: "Mahmud Hasan",
    phone: "01911000013",
    role: "another seller",
  },
  applicant: {
    uid: "sample-applicant",
    email: "applicant@zemora.example",
    name: "Ruma Akter",
    phone: "01711000014",
    role: "applicant to sell",
  },
  rejectedApplicant: {
    uid: "sample-applicant-2",
    email: "imran@zemora.example",
    name: "Imran Kabir",
    phone: "01811000015",
    role: "a rejected applicant",
  },
  businessApplicant: {
    uid: "sample-applicant-3",
    email: "jubayer@zemora.example",
    name: "Jubayer Alam",
    phone: "01911000016",
    role: "applicant with a trade licence",
  },
  earlyApplicant: {
    uid: "sample-applicant-4",
    email: "parvin@zemora.example",
    name: "Parvin Sultana",
    phone: "01711000017",
    role: "applicant without papers",
  },
  bookSeller: {
    uid: "sample-seller-4",
    email: "books@zemora.example",
    name: "Anika Tasnim",
    phone: "01811000018",
    role: "new seller whose store is reviewed",
  },
  bagSeller: {
    uid: "sample-seller-5",
    email: "bags@zemora.example",
    name: "Sohel Rana",
    phone: "01911000019",
    role: "new seller who still describes his store",
  },
  gardenSeller: {
    uid: "sample-seller-6",
    email: "garden@zemora.example",
    name: "Lamia Haque",
    phone: "01711000020",
    role: "new seller who has to change her store",
  },
  staff: {
    uid: "sample-staff",
    email: "staff@zemora.example",
    name: "Sadia Rahman",
    phone: "01711000021",
    role: "staff member",
  },
  japanStaff: {
    uid: "sample-staff-2",
    email: "kenta@zemora.example",
    name: "Kenta Mori",
    phone: "01811000022",
    role: "staff member in Japan",
  },
  careStaff: {
    uid: "sample-staff-3",
    email: "mitu@zemora.example",
    name: "Mitu Akter",
    phone: "01911000023",
    role: "staff member who answers customers",
  },
  formerStaff: {
    uid: "sample-staff-4",
    email: "arman@zemora.example",
    name: "Arman Chowdhury",
    phone: "01711000024",
    role: "former staff member",
  },
  packer: {
    uid: "sample-staff-5",
    email: "aoi@zemora.example",
    name: "Aoi Tanaka",
    phone: "01811000025",
    role: "staff member who packs in Japan",
  },
  dhakaStaff: {
    uid: "sample-staff-6",
    email: "jamal@zemora.example",
    name: "Jamal Uddin",
    phone: "01911000026",
    role: "staff member who delivers in Dhaka",
  },
  owner: {
    uid: "sample-owner",
    email: "owner@zemora.example",
    name: "Haruka Sato",
    phone: "01711000031",
    role: "owner",
  },
} as const satisfies Record<string, SamplePerson>;

/** The delivery address of the two customers. */
export const homeOf = (uid: unknown): string =>
  uid === PEOPLE.otherCustomer.uid
    ? "Agrabad Commercial Area, 4th floor, Double Mooring, Chittagong, 4100"
    : "House 12, Road 5, Dhanmondi, Dhaka, 1205";

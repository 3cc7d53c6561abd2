import type { Backend } from "../backend";
import { accountDocuments } from "./accounts";
import { auctionDocuments } from "./auction";
import { bannerDocuments } from "./banners";
import { chatOrderSamples } from "./chat-orders";
import { chatDocuments } from "./chats";
import { checkoutDocuments } from "./checkout";
import { notificationDocuments } from "./notifications";
import { orderDocuments } from "./orders";
import { PEOPLE, SAMPLE_PASSWORD } from "./people";
import { pickDocuments } from "./picks";
import { pricingDocuments } from "./pricing";
import { productDocuments } from "./products";
import { reviewDocuments } from "./reviews";
import { storyDocuments } from "./stories";
import { walletDocuments } from "./wallet";

/** Fills an empty back end, so that every page has something to show. */
export async function addSampleData({ accounts, documents }: Backend): Promise<void> {
  await Promise.all(
    Object.values(PEOPLE).map(({ uid, email, name }) =>
      accounts.create({
        uid,
        email,
        name,
        password: SAMPLE_PASSWORD,
        emailVerified: true,
        google: true,
      }),
    ),
  );
  documents.setAll(
    Object.entries({
      ...accountDocuments,
      ...pricingDocuments,
      ...productDocuments,
      ...pickDocuments,
      ...auctionDocuments,
      ...bannerDocuments,
      ...reviewDocuments,
      ...checkoutDocuments,
      ...orderDocuments,
      ...chatOrderSamples,
      ...storyDocuments,
      ...walletDocuments,
      ...notificationDocuments,
      ...chatDocuments,
    }),
  );
}

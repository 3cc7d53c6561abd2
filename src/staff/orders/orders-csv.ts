/*
 * Turns orders into CSV text, one row for each order and in the sequence given. Each order becomes
 * a flat object first, and `rowsToCsv` makes the text from these.
 */
import { csvTime, rowsToCsv } from "../../lib/csv";
import type { Order } from "../../order/order";

/**
 * Coupon codes share one cell, separated by spaces: A1 and B2 become "A1 B2". An order without
 * tracking passes undefined for its tracking number.
 */
export const ordersToCsv = (orders: readonly Order[]): string =>
  rowsToCsv(
    orders.map((order) => ({
      order_id: order.id,
      created_dhaka_time: csvTime(order.createdAt),
      service: order.kind,
      status: order.status,
      item: order.itemTitle,
      category: order.category,
      quantity: order.quantity,
      subtotal_bdt: order.subtotalBdt,
      discount_bdt: order.discountBdt,
      total_bdt: order.totalBdt,
      zemora_fee_bdt: order.zemoraFeeBdt,
      seller_payout_bdt: order.sellerPayoutBdt,
      coupons: order.couponCodes.join(" "),
      buyer: order.buyerName,
      phone: order.buyerPhone,
      address: order.buyerAddress,
      seller_id: order.sellerId,
      payment: order.paymentMethod,
      shipped_dhaka_time: csvTime(order.tracking?.shippedAt),
      delivered_dhaka_time: csvTime(order.tracking?.deliveredAt),
      tracking: order.tracking?.trackingNumber,
      return_status: order.returnStatus,
    })),
  );

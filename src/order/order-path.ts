type Id = { id: string };

export const orderDetailPath = ({ id }: Id): string => `/account/orders/${id}`;

export const orderInvoicePath = (order: Id): string => `${orderDetailPath(order)}/invoice`;

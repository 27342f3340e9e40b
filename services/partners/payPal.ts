import { Refusal } from '../http/reply';
import { anyone } from '../http/routes';
import { escaped, page } from '../pages/html';
import { lookUp } from '../state/records';

/** The checkout page. Its two links open the addresses at which the app expects the outcome. */
export const payPalPages = [
  anyone.get('/paypal-checkout/:id', ({ world: { state } }, id) => {
    const order = lookUp(state.paypal_orders, id);
    if (!order) throw new Refusal(404, 'This order has expired.', 'not_found');
    const total = (order.totalAmount.amount / 100).toFixed(2);
    return page(
      'Pay with PayPal',
      `<p>Fernhill Living asks for <strong>$${total}</strong>.</p>
      <p><a href="${escaped(order.returnUrl)}">Approve</a></p><p><a href="${escaped(order.cancelUrl)}">Cancel</a></p>`,
    );
  }),
];

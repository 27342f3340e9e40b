// The addresses of our own servers. A build has all of them, or none and then uses the local services. `app.config.js`
// checks that, so this file is plain JavaScript, which Node can read.
module.exports = {
  API_URL: process.env.EXPO_PUBLIC_API_URL,
  MIMO_ENDPOINT: process.env.EXPO_PUBLIC_MIMO_ENDPOINT,
  AMENITIES_URL: process.env.EXPO_PUBLIC_AMENITIES_URL,
  SOCKET_URL: process.env.EXPO_PUBLIC_SOCKET_URL,

  PAYMENT_URL: process.env.EXPO_PUBLIC_PAYMENT_URL,
  PAYMENT_STATUS_URL: process.env.EXPO_PUBLIC_PAYMENT_STATUS_URL,
  NEXT_AUTO_PAY_URL: process.env.EXPO_PUBLIC_NEXT_AUTO_PAY_URL,
  AUTOPAY_FLOW_URL: process.env.EXPO_PUBLIC_AUTOPAY_FLOW_URL,
  PP_RETURN_URL: process.env.EXPO_PUBLIC_PP_RETURN_URL,
  PP_CANCEL_URL: process.env.EXPO_PUBLIC_PP_CANCEL_URL,
};

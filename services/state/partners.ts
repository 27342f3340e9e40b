export const seedPartners = () => ({
  /** The reply to every app's version check. */
  app_version: { found: false, forceUpgrade: false, message: 'A new version of Tolva is ready.' },
  feature_flags: { 'payment-methods': 'A', 'amenity-resident-mobile': 'new' } as Record<string, string>,
});

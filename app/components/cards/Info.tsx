import React from 'react';
import { View } from 'react-native';
import { appStyles, createThemedStyles } from '@/theme';
import { PaymentSummaryMemo } from './PaymentSummaryMemo';
import { PropertyInfo, type PropertyData } from './PropertyInfo';
import { PropertyStaff, type StaffMember } from './PropertyStaff';

type Props = {
  property?: PropertyData;
  staff?: readonly StaffMember[];
  /** The memo of the property's company for the payments home. */
  paymentSummaryMemo?: string;
};

/** The cards about the property. Those without content are left out. */
export const Info = ({ property = {}, staff = [], paymentSummaryMemo }: Props) => (
  <View style={styles.block}>
    <View style={styles.lower} />
    {Object.values(property).some(Boolean) && <PropertyInfo data={property} />}
    {staff.length > 0 && <PropertyStaff data={staff} />}
    <PaymentSummaryMemo memo={paymentSummaryMemo} propertyName={property.propertyName} />
  </View>
);

const styles = createThemedStyles({
  block: { flexGrow: 1, paddingBottom: appStyles.space.xl, backgroundColor: appStyles.color.screenBg },
  lower: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: '35%',
    backgroundColor: appStyles.theme.background,
  },
});

import { ScrollView } from 'react-native';
import { Info } from '@/components/cards/Info';
import { IntroImage } from '@/components/cards/IntroImage';
import { authSelector } from '@/store/authorization/selectors';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useVisits } from '@/store/hooks/server';
import { useFeatureFlag } from '@/store/hooks/useFeatureFlag';
import { propertyInfoSelector } from '@/store/propertyInfo/selectors';
import { setupSelector } from '@/store/setup/selectors';
import { appStyles } from '@/theme';
import { featureFlags } from '@/vocabulary/appConstants';
import { Banner } from '../checklist/entry/Banner';
import { paymentAction, workOrderAction } from '../state/actions';
import { paymentSelector, workOrderSelector } from '../state/selectors';
import { useFreshChecklistInfo } from '../checklist/parts/useFreshChecklistInfo';
import { Actions } from './Actions';
import { getActions } from './portalActions';

export function PortalContainer() {
  const dispatch = useAppDispatch();
  const settings = useAppSelector(setupSelector.getSettings);
  const hasOnlyNewAmenities = settings.amenities && !settings.reservation;
  const amenityFlag = useFeatureFlag(
    featureFlags.AMENITY_RESERVATION,
    hasOnlyNewAmenities ? featureFlags.AMENITY_RESERVATION_NEW : featureFlags.AMENITY_RESERVATION_LEGACY,
  );
  const [firstName] = useAppSelector(authSelector.getUserName).split(' ');
  const data = getActions({
    settings,
    amenityFlag,
    items: useAppSelector(propertyInfoSelector.getPropertyItems),
    workOrderCount: useAppSelector(workOrderSelector.getWorkOrderCount),
    daysUntilDue: useAppSelector(paymentSelector.getDaysUntilDue),
    openPaymentSite: () => dispatch(paymentAction.openPaymentSite()),
  });
  const checklistInfo = useFreshChecklistInfo();
  const property = useAppSelector(propertyInfoSelector.getPropertyBasicInfo);
  const staff = useAppSelector(propertyInfoSelector.getPropertyStaff);
  useFreshPortal();

  return (
    <ScrollView style={styles.screen}>
      <IntroImage
        image={require('@/assets/images/property_intro.png')}
        text={firstName ? `${firstName}, how can we help?` : 'How can we help?'}
      />
      {settings.move_in_checklist && checklistInfo && <Banner checklistInfo={checklistInfo} />}
      <Actions data={data} />
      <Info property={property} staff={staff} />
    </ScrollView>
  );
}

/** Reads the counts on every visit, since others may have changed them. */
function useFreshPortal() {
  const { work_order, payment, native_payment } = useAppSelector(setupSelector.getSettings);

  useVisits((ask) => {
    if (work_order) ask(workOrderAction.fetchWorkOrderInfo());
    if (payment && !native_payment) ask(paymentAction.fetchPaymentInfo());
  });
}

const styles = { screen: { flex: 1, backgroundColor: appStyles.color.screenBg } };

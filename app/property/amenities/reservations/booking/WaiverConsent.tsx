import { useState } from 'react';
import { View } from 'react-native';
import type { Facility } from '@core/api/types';
import { browser } from '@core/services/browser';
import { navigation } from '@core/services/navigation';
import { tracker } from '@core/services/tracker';
import { browserShowsPdf } from '@core/views/pages/PdfPage';
import { UnderlinedTextButton } from '@/components/buttons/UnderlinedTextButton';
import { CustomCheckBox } from '@/components/fields/CustomCheckBox';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { messageAction } from '@/store/message/actions';
import { appStyles, createThemedStyles } from '@/theme';
import { amenitySelector } from '../../state/selectors';
import { Hint } from './Hint';
import { getWaiverAddress, isWaiverNeeded } from './waiver';
import { WaiverPage } from './WaiverPage';

/** The waiver has to be opened before the box can be checked. */
type Consent = 'unread' | 'read' | 'agreed';

/** The waiver's checkbox, if the amenity needs one, and its state. */
export function useWaiver(facility: Facility) {
  const [consent, setConsent] = useState<Consent>('unread');
  const settings = useAppSelector(amenitySelector.getSettings);
  const isNeeded = consent === 'agreed' || isWaiverNeeded(facility, settings); // or signing would hide the checkbox
  return {
    question: isNeeded && <WaiverConsent facility={facility} value={consent} onChange={setConsent} />,
    isSettled: !isNeeded || consent === 'agreed',
    /** The version that the resident has signed with this reservation. */
    waiverUuid: isNeeded ? facility.currentWaiverUuid : undefined,
  };
}

type Props = { facility: Facility; value: Consent; onChange: (consent: Consent) => void };

function WaiverConsent({ facility, value, onChange }: Props) {
  const dispatch = useAppDispatch();
  const [isShown, setShown] = useState(false);
  const address = getWaiverAddress(facility);
  function open() {
    tracker.logEvent('AMENITY_WAIVER_VIEW');
    if (!browser.isPage(address))
      return dispatch(
        messageAction.showMessage('This waiver is not available. Please contact your property manager.', {
          isAnswer: true,
        }),
      );
    tracker.logScreen('AmenitiesNewWaiverView'); // the navigator logs only its own screens
    if (browserShowsPdf) browser.open(address);
    else setShown(true);
    if (value === 'unread') onChange('read');
  }
  function close() {
    setShown(false);
    const { name } = navigation.getCurrentScreen() ?? {};
    if (name) tracker.logScreen(name);
  }
  return (
    <View>
      <View style={styles.row}>
        <CustomCheckBox
          small
          title="I have read and agreed to"
          checked={value === 'agreed'}
          disabled={value === 'unread'}
          onPress={() => onChange(value === 'agreed' ? 'read' : 'agreed')}
          containerStyle={value === 'unread' && styles.unread}
        />
        <UnderlinedTextButton text="this waiver." onPress={open} textStyle={styles.link} />
      </View>
      {value === 'unread' && <Hint>Please open the waiver first.</Hint>}
      {value === 'read' && <Hint>Please agree to the waiver.</Hint>}
      {!!address && <WaiverPage address={address} isVisible={isShown} onClose={close} />}
    </View>
  );
}

const { space, text } = appStyles;
const styles = createThemedStyles({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: space.xs },
  link: { fontSize: text.small.fontSize },
  unread: { opacity: 0.6 },
});

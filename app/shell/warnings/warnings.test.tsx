import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { browser } from '@core/services/browser';
import { OverlayHost } from '@core/views/overlays/overlay';
import { appStyles } from '@/theme';
import { connectHubArticleUrl } from '@/vocabulary/appConstants';
import CellWarning from './CellWarning';
import DeviceWarning from './DeviceWarning';

beforeAll(() => {
  jest.useFakeTimers();
  appStyles.applyDefaultTheme();
});

test('the way to connect a hub opens once the warning is gone', () => {
  const open = jest.spyOn(browser, 'open').mockImplementation();
  const hide = jest.fn();
  render(
    <OverlayHost>
      <CellWarning showCellWarning hideCellWarning={hide} />
    </OverlayHost>,
  );
  fireEvent.press(screen.getByText('Show Me How'));
  expect(hide).toHaveBeenCalledTimes(1);
  expect(open).not.toHaveBeenCalled();
  act(() => jest.advanceTimersByTime(600));
  expect(open).toHaveBeenCalledWith(connectHubArticleUrl);
});

test('devices are listed by the names that residents know, also while the warning goes', () => {
  const devices = [
    { id: 12, name: 'lock_front door' },
    { id: 13, name: 'thermostat' },
  ];
  const warning = (isShown: boolean) => (
    <OverlayHost>
      <DeviceWarning
        showStateWarning={isShown}
        devices={isShown ? devices : []}
        hideDeviceStateWarning={jest.fn()}
      />
    </OverlayHost>
  );
  const { rerender } = render(warning(true));
  expect(screen.getByText('◦ Front door - Id: 12')).toBeTruthy();
  rerender(warning(false));
  expect(screen.getByText('◦ Thermostat - Id: 13', { includeHiddenElements: true })).toBeTruthy();
});

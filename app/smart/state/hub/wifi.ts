import { WifiNetworks } from '@core/api/types';
import { navigation } from '@core/services/navigation';
import { messages } from '@core/utils/messages';
import { carryOut } from '@/store/carryOut';
import { type ActionOf, call, put, select, takeLatest } from '@/store/effects';
import { answer } from '@/store/message/answer';
import { commands } from '@/vocabulary/hubCommands';
import { devicesAction } from '../devices/actions';
import { changeState } from '../devices/controls';
import { devicesSelector } from '../devices/selectors';
import { sendCommandAndWait } from './commands';

// The hub's Wi-Fi connection.

function* scanWifiNetworks() {
  function* scan() {
    const hub = yield* select(devicesSelector.getKnownHub);
    const found = WifiNetworks(yield* sendCommandAndWait(commands.hub.scanWifi(hub.identifier)));
    return found?.networks ?? [];
  }
  yield* carryOut(devicesAction, 'scanWifiNetworks', scan, messages.failedToScanWifi);
}

function* setupWifi({ networkName: ssid, channel, securityType, password }: ActionOf<'UPDATE_SETUP_WIFI'>) {
  function* setup() {
    const { id, identifier } = yield* select(devicesSelector.getKnownHub);
    const network = { ssid, channel, securityType, password };
    yield* sendCommandAndWait(commands.hub.setupWifi(identifier, network));
    yield* call(navigation.goBack);
    return { id, ssid, channelId: channel };
  }
  yield* carryOut(devicesAction, 'setupWifi', setup, messages.failedToSetupWifi, answer);
}

function* forgetWifi() {
  try {
    const { id, identifier } = yield* select(devicesSelector.getKnownHub);
    const forgotten = { wifi_connected: false, wifi_ssid: '' };
    function* forget() {
      yield* sendCommandAndWait(commands.hub.forgetWifi(identifier));
      yield* put(devicesAction.deviceUpdate({ body: { id, ...forgotten } })); // the hub sends no event of its own
    }
    yield* changeState(id, forgotten, forget, messages.failedToForgetWifi);
  } catch (error) {
    yield* answer(messages.failedToForgetWifi(error));
  }
}

export const wifiWatchers = [
  takeLatest('UPDATE_SCAN_WIFI_NETWORKS', scanWifiNetworks),
  takeLatest('UPDATE_SETUP_WIFI', setupWifi),
  takeLatest('FORGET_WIFI', forgetWifi),
];

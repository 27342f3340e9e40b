import type { Store } from 'redux';
import { watchState } from '@core/store/watchState';
import { authSelector } from '@/store/authorization/selectors';
import type { RootState } from '@/store/state';
import { appStyles } from '@/theme';

/**
 * The property's own colours for as long as its resident is signed in and all of them are known. To be called before
 * anything is drawn: the store tells it of a sign-in or sign-out before it tells the views.
 */
export function followBrand(store: Store<RootState>): void {
  function show(brand: ReturnType<typeof authSelector.getWhiteLabelConfigs>) {
    if (!brand) return appStyles.applyDefaultTheme();
    appStyles.applyWhiteLabelTheme({
      primary: brand.primaryColor,
      accent: brand.accentColor,
      heat: brand.heatColor,
      cool: brand.coolColor,
      error: brand.errorColor,
    });
  }
  show(authSelector.getWhiteLabelConfigs(store.getState()));
  watchState(store, authSelector.getWhiteLabelConfigs, show);
}

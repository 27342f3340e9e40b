import type { Store } from 'redux';
import { watchState } from '@core/store/watchState';
import { authSelector } from '@/store/authorization/selectors';
import type { RootState } from '@/store/state';
import { appStyles } from '@/theme';

/**
 * Applies the property's own colours while its resident is signed in. Has to subscribe to the store before any view
 * does, so that the theme has changed when the views render.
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

import { ModalContainer } from '@/components/overlays/ModalContainer';
import { OverlayLoadingContainer } from '@/components/overlays/OverlayLoadingContainer';
import { useAppSelector } from '@/store/hooks';
import { isOverlayLoadingShown } from '@/store/loading/selectors';
import { getModalInfo } from '@/store/modal/selectors';
import { appStyles, createThemedStyles } from '@/theme';
import { OnDemand } from './OnDemand';

/** The status modal and the loading overlay, in the look of the shell that is shown. */
export function ShellOverlays({ backdropColor }: { backdropColor: string }) {
  const isDefault = appStyles.theme.isDefault();
  return (
    <>
      <OnDemand when={useAppSelector(getModalInfo).isVisible}>
        {() => (
          <ModalContainer
            backdropColor={backdropColor}
            mainTextStyle={[styles.main, !isDefault && styles.white]}
            subTextStyle={styles.sub}
          />
        )}
      </OnDemand>
      {useAppSelector(isOverlayLoadingShown) && <OverlayLoadingContainer neutral={!isDefault} />}
    </>
  );
}

const { font, theme } = appStyles;

const styles = createThemedStyles({
  main: { color: theme.accent, fontFamily: font.type.semiBold, fontSize: font.size.xxl },
  sub: { color: 'white', fontFamily: font.type.medium, fontSize: font.size.l },
  white: { color: 'white' },
});

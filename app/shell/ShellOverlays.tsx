import { ModalContainer } from '@/components/ModalContainer';
import { OverlayLoadingContainer } from '@/components/OverlayLoadingContainer';
import { appStyles, createThemedStyles } from '@/theme';

/** The status modal and the loading overlay, in the look of the shell that is shown. */
export function ShellOverlays({ backdropColor }: { backdropColor: string }) {
  const isDefault = appStyles.theme.isDefault();
  return (
    <>
      <ModalContainer
        backdropColor={backdropColor}
        mainTextStyle={[styles.main, !isDefault && styles.white]}
        subTextStyle={styles.sub}
      />
      <OverlayLoadingContainer neutral={!isDefault} />
    </>
  );
}

const { font, theme } = appStyles;

const styles = createThemedStyles({
  main: { color: theme.accent, fontFamily: font.type.semiBold, fontSize: font.size.xxl },
  sub: { color: 'white', fontFamily: font.type.medium, fontSize: font.size.l },
  white: { color: 'white' },
});

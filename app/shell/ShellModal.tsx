import { ModalContainer } from '@/components/overlays/ModalContainer';
import { useAppSelector } from '@/store/hooks';
import { getModalInfo } from '@/store/modal/selectors';
import { appStyles, createThemedStyles } from '@/theme';
import { OnDemand } from './OnDemand';

/** The status modal in the look of the shell that is shown. */
export function ShellModal({ backdropColor }: { backdropColor: string }) {
  const isDefault = appStyles.theme.isDefault();
  return (
    <OnDemand when={useAppSelector(getModalInfo).isVisible}>
      {() => (
        <ModalContainer
          backdropColor={backdropColor}
          mainTextStyle={[styles.main, !isDefault && styles.white]}
          subTextStyle={styles.sub}
        />
      )}
    </OnDemand>
  );
}

const { font, text, theme } = appStyles;

const styles = createThemedStyles({
  main: { ...text.strong, fontSize: font.size.xxl, color: theme.accent },
  sub: { ...text.dialogTitle, color: 'white' },
  white: { color: 'white' },
});

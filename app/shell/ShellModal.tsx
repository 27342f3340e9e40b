import { ModalContainer } from '@/components/overlays/ModalContainer';
import { useAppSelector } from '@/store/hooks';
import { getModalInfo } from '@/store/modal/selectors';
import { appStyles, createThemedStyles } from '@/theme';
import { OnDemand } from './OnDemand';

/** The status modal in the colours of the current shell. */
export function ShellModal({ backdropColor }: { backdropColor: string }) {
  const color = appStyles.readableOn(backdropColor);
  return (
    <OnDemand when={useAppSelector(getModalInfo).isVisible}>
      {() => (
        <ModalContainer
          backdropColor={backdropColor}
          mainTextStyle={[styles.main, !appStyles.theme.isDefault() && { color }]}
          subTextStyle={[styles.sub, { color }]}
        />
      )}
    </OnDemand>
  );
}

const { font, text, theme } = appStyles;

const styles = createThemedStyles({
  main: { ...text.strong, fontSize: font.size.xxl, color: theme.accent },
  sub: text.dialogTitle,
});

import { ActivityIndicator, Text, View } from 'react-native';
import type { Id } from '@core/api/types';
import { string } from '@core/utils/string';
import { Touchable } from '@core/views/buttons/Touchable';
import { Icon } from '@core/views/pictures/Icon';
import { TextButton } from '@/components/buttons/TextButton';
import { Line } from '@/components/cards/Line';
import { TryAgainButton } from '@/components/loading/TryAgain';
import { CustomizedExpandableList } from '@/components/lists/CustomizedExpandableList';
import { withConfirmDialog, type WithConfirmDialogProps } from '@/components/overlays/withConfirmDialog';
import { BackgroundWithTriangles } from '@/components/screens/BackgroundWithTriangles';
import { ScreenWithButtons } from '@/components/screens/ScreenWithButtons';
import { appStyles, createThemedStyles } from '@/theme';
import type { LockCodeStatus } from '../state/lockCodes/reducer';
import type { CodeCategory, CodeItem } from '../state/lockCodes/selectors';
import { CodeRow } from './CodeRow';

type Props = WithConfirmDialogProps & {
  lockName: string;
  categories: readonly CodeCategory[];
  /** By code id. */
  statuses: Partial<Record<string, LockCodeStatus>>;
  addCode: (type: string) => void;
  editCode: (codeId: Id) => void;
  extendCode: (codeId: Id) => void;
  deleteCode: (codeId: Id) => void;
  resyncCodes: () => void;
  isResyncing: boolean;
  isReading: boolean;
  /** The codes couldn't be refreshed. */
  areOld: boolean;
  readAgain: () => void;
};

export const LockCodes = withConfirmDialog(function LockCodes(props: Props) {
  const { categories, statuses, showDialog, addCode, editCode, extendCode, deleteCode, resyncCodes } = props;
  const isBusy = props.isReading || props.isResyncing;
  const canAddTo = (wanted: string) =>
    categories.some(({ category, canAdd }) => canAdd && category === wanted);
  const askToDelete = (codeId: Id) =>
    showDialog({
      text: 'Are you sure you want to delete this code?',
      callback: () => deleteCode(codeId),
    });
  return (
    <BackgroundWithTriangles offsetHeader>
      <ScreenWithButtons
        backgroundColor="transparent"
        headerText={props.lockName}
        buttons={[{ buttonText: 'Good to Go!' }]}
      >
        {props.areOld && (
          <View role="alert" style={styles.old}>
            <Text style={styles.none}>Unable to refresh these codes. They may have changed.</Text>
            <TryAgainButton onRetry={props.readAgain} />
          </View>
        )}
        {categories.length === 0 && <Text style={styles.none}>This lock has no codes.</Text>}
        <CustomizedExpandableList<CodeItem>
          data={categories}
          containerStyle={styles.list}
          renderCategory={(codes, category, isOpen) => (
            <Category category={category} count={codes.length} isOpen={isOpen} />
          )}
          renderCategoryItem={(code) => (
            <CodeRow
              code={code}
              status={statuses[code.id]}
              onEdit={() => editCode(code.id)}
              onExtend={() => extendCode(code.id)}
              onDelete={() => askToDelete(code.id)}
            />
          )}
          renderSeparator={({ category = '' }, isLast, isOpen) => (
            <>
              {isOpen && canAddTo(category) && (
                <TextButton
                  text="+ add new"
                  accessibilityLabel={`Add a ${category} code`}
                  onPress={() => addCode(category)}
                  containerStyle={styles.add}
                />
              )}
              {!isLast && <Line />}
            </>
          )}
        />
        <View style={styles.sync}>
          <Text style={styles.syncText}>Re-Sync Lock Codes</Text>
          <Touchable
            accessibilityLabel="Re-Sync Lock Codes"
            hitSlop={appStyles.size.hitSlop}
            aria-busy={isBusy}
            disabled={props.isResyncing}
            onPress={resyncCodes}
            style={styles.syncButton}
          >
            {isBusy ? (
              <ActivityIndicator aria-hidden size="small" color="white" />
            ) : (
              <Icon name="sync" size={0.52 * SYNC_SIZE} color="white" />
            )}
          </Touchable>
        </View>
      </ScreenWithButtons>
    </BackgroundWithTriangles>
  );
});

const Category = ({ category, count, isOpen }: { category: string; count: number; isOpen: boolean }) => (
  <View style={styles.category}>
    <Text style={styles.count}>{count}</Text>
    <Text numberOfLines={appStyles.oneLine} style={styles.categoryName}>
      {`${string.humanizeString(category)} lock ${count > 1 ? 'codes' : 'code'}`}
    </Text>
    <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={20} color={appStyles.theme.getText2()} />
  </View>
);

const { color, dimension, space, text, theme } = appStyles;
const BIG_PADDING_VERTICAL = 0.03 * dimension.fullHeight;
const SYNC_SIZE = 0.055 * dimension.fullHeight;

const styles = createThemedStyles({
  list: { alignSelf: 'stretch', backgroundColor: color.screenBg },
  old: { alignItems: 'center', gap: space.m, paddingBottom: space.l },
  none: { ...text.body, textAlign: 'center' },
  category: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingVertical: BIG_PADDING_VERTICAL,
  },
  count: { ...text.rowTitle, ...text.strong, minWidth: 0.1 * dimension.fullWidth, color: theme.primaryText },
  categoryName: { ...text.rowTitle, flex: 1 },
  add: { alignSelf: 'flex-end', marginTop: space.m, marginBottom: BIG_PADDING_VERTICAL },
  sync: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 0.04 * dimension.fullWidth,
    paddingTop: BIG_PADDING_VERTICAL,
  },
  syncText: text.label,
  syncButton: {
    width: SYNC_SIZE,
    height: SYNC_SIZE,
    borderRadius: SYNC_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: theme.primary,
  },
});

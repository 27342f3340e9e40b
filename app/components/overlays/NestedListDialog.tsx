import React, { useState } from 'react';
import { LayoutAnimation, ScrollView, Text } from 'react-native';
import { string } from '@core/utils/string';
import { Icon } from '@core/views/pictures/Icon';
import { isMotionReduced } from '@core/views/phone/motionSetting';
import { Sheet } from '@core/views/overlays/Sheet';
import { Touchable } from '@core/views/buttons/Touchable';
import { appStyles } from '@/theme';
import { testIds } from '@/vocabulary/testIds';
import { optionStyles as styles } from '../fields/optionStyles';

const CHILDREN_NAME = 'next_level';

export type OptionNode = {
  /** Only nodes with an id can be chosen. */
  id?: string | number | null;
  name?: string;
  [CHILDREN_NAME]?: readonly OptionNode[];
};
export type ChosenNode = { id: string | number; name: string };

type Props = {
  isVisible: boolean;
  onBackdropPress: () => void;
  data: readonly OptionNode[];
  onSelect: (option: ChosenNode) => void;
  title?: string;
};

/** A tree of options whose branches open and close. */
export function NestedListDialog({ isVisible, onBackdropPress, data, onSelect, title }: Props) {
  return (
    <Sheet
      open={isVisible}
      onClose={onBackdropPress}
      propagateSwipe
      label={title || 'Options'}
      testID={testIds.workOrder.OPTIONS}
    >
      {!!title && <Text style={styles.title}>{title}</Text>}
      <ScrollView testID={testIds.workOrder.CATEGORYLIST} style={styles.list}>
        {data.map((node, index) => (
          <Branch key={index} node={node} depth={1} onSelect={onSelect} />
        ))}
      </ScrollView>
    </Sheet>
  );
}

type BranchProps = { node: OptionNode; depth: number; onSelect: Props['onSelect'] };

function Branch({ node, depth, onSelect }: BranchProps) {
  const [opened, setOpened] = useState(false);
  const { id, name = '' } = node;
  const children = node[CHILDREN_NAME] ?? [];
  const isBranch = children.length > 0;

  const press = () => {
    if (id) return onSelect({ id, name });
    if (!isMotionReduced()) LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    setOpened(!opened);
  };
  return (
    <>
      <Touchable
        aria-expanded={isBranch ? opened : undefined}
        accessibilityLabel={string.humanizeString(name)}
        onPress={press}
        style={[styles.row, { paddingLeft: depth * appStyles.space.l }]}
        highlight={appStyles.theme.getBackground()}
      >
        <Text numberOfLines={2} style={[styles.name, (depth === 1 || isBranch) && styles.strong]}>
          {string.humanizeString(name)}
        </Text>
        {isBranch && <Icon name={opened ? 'remove' : 'add'} size={20} color={appStyles.theme.getText2()} />}
      </Touchable>
      {opened &&
        children.map((child, index) => (
          <Branch key={index} node={child} depth={depth + 1} onSelect={onSelect} />
        ))}
    </>
  );
}

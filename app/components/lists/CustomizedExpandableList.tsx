import React, { useState } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { Touchable } from '@core/views/buttons/Touchable';

export type Category<Item> = {
  category?: string;
  /** Opens or closes the category whenever this value changes. Presses open and close it too. */
  opened?: boolean;
  next_level?: readonly Item[];
};

type Renderers<Item> = {
  renderCategory: (children: readonly Item[], category: string, opened: boolean) => React.ReactNode;
  renderCategoryItem: (node: Item) => React.ReactNode;
  /** Rendered below each category and its children. */
  renderSeparator?: (node: Category<Item>, isLast: boolean, opened: boolean) => React.ReactNode;
};

type Props<Item> = Renderers<Item> & {
  data: readonly Category<Item>[];
  containerStyle?: StyleProp<ViewStyle>;
};

type BranchProps<Item> = Renderers<Item> & { node: Category<Item>; isLast: boolean };

function Branch<Item extends object>({ node, isLast, ...renderers }: BranchProps<Item>) {
  const { renderCategory, renderCategoryItem, renderSeparator } = renderers;
  const { category = '', opened = false, next_level: children = [] } = node;
  const [isOpen, setOpen] = useState(opened);
  const [asked, setAsked] = useState(opened);
  if (opened !== asked) {
    setAsked(opened);
    setOpen(opened);
  }
  return (
    <>
      <Touchable aria-expanded={isOpen} onPress={() => setOpen(!isOpen)}>
        {renderCategory(children, category, isOpen)}
      </Touchable>
      {isOpen &&
        children.map((child: Item & Category<Item>, index) =>
          child.next_level?.length ? (
            <Branch key={index} {...renderers} node={child} isLast={index === children.length - 1} />
          ) : (
            <React.Fragment key={index}>{renderCategoryItem(child)}</React.Fragment>
          ),
        )}
      {renderSeparator?.(node, isLast, isOpen)}
    </>
  );
}

/** Keeps a category open when another one is added above it. Two categories may have the same name. */
function getKey<Item>(node: Category<Item>, index: number, nodes: readonly Category<Item>[]) {
  const namesakes = nodes.slice(0, index).filter(({ category }) => category === node.category);
  return `${namesakes.length} ${node.category}`;
}

/** Categories that open and close. They don't scroll by themselves, but with their screen. */
export function CustomizedExpandableList<Item extends object>({
  data,
  containerStyle,
  ...renderers
}: Props<Item>) {
  return (
    <View style={containerStyle}>
      {data.map((node, index) => (
        <Branch
          key={getKey(node, index, data)}
          {...renderers}
          node={node}
          isLast={index === data.length - 1}
        />
      ))}
    </View>
  );
}

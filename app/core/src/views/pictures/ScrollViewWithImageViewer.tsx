import React, { useState } from 'react';
import { Animated, StyleSheet, View, type ImageStyle, type StyleProp } from 'react-native';
import { styles as core } from '@core/styles';
import { navigation } from '@core/services/navigation';
import { EndSpace } from '../lists/EndSpace';
import { BUTTON_SIZE, CircularButton, EditButton } from '../buttons/CircularButton';
import type { PictureSource } from './Icon';
import { IMAGE_SIZE, ImageViewer, type ImageViewerProps } from './ImageViewer';
import { HEADER_HEIGHT, useParallax } from './useParallax';
import { floatingPlace, RoundBackButton, UploadButton } from '../buttons/RoundBackButton';

export const actionButtonTypes = { EDIT: 'edit', CUSTOM: 'custom' } as const;

type Editing = { isInEditMode: boolean; exitEditMode: () => void };

type Props = Pick<ImageViewerProps, 'renderNoImagesMessage' | 'renderBrokenImageMessage'> & {
  children: React.ReactNode | ((editing: Editing) => React.ReactNode);
  images?: readonly string[];
  /** Replaces `images`. */
  getImages?: (isInEditMode: boolean) => readonly string[];
  showActionButton?: boolean;
  /** One of `actionButtonTypes`. */
  actionButtonType?: string;
  editButtonColor?: string;
  onEditStart?: () => void;
  onEditDone?: () => void;
  actionBtnColor?: string;
  onActionBtnPress?: () => void;
  actionBtnImgSource?: PictureSource;
  actionBtnImgStyle?: StyleProp<ImageStyle>;
  /** What the button does, for screen readers. */
  actionBtnLabel?: string;
  showSecondActionButton?: boolean;
  onSecondActionBtnPress?: () => void;
  secondActionBtnImgSource?: PictureSource;
  secondBtnImgStyle?: StyleProp<ImageStyle>;
  secondActionBtnLabel?: string;
  backButtonColor?: string;
  backImgTint?: string;
  onUploadPress?: () => void;
  onDeleteImagePress?: (address: string) => void;
};

const { fullHeight, fullWidth } = core.dimension;
const EDIT_BUTTON_VIEW_RIGHT = 0.07 * fullWidth;
const SECOND_BUTTON_SCALE = 0.75;
const doNothing = () => undefined;

/** A detail screen with pictures at the top, which scroll more slowly than the content. */
export function ScrollViewWithImageViewer(props: Props) {
  const { images = [], getImages, children, showActionButton } = props;
  const [isInEditMode, setEditMode] = useState(false);
  const { scroll, pictures } = useParallax();
  const backLook = { backgroundColor: props.backButtonColor, tintColor: props.backImgTint };

  function onEditPress() {
    if (isInEditMode) props.onEditDone?.();
    else props.onEditStart?.();
    setEditMode(!isInEditMode);
  }

  return (
    <View style={styles.fill}>
      <Animated.ScrollView {...scroll}>
        <Animated.View style={pictures}>
          <ImageViewer
            images={getImages ? getImages(isInEditMode) : images}
            isInEditMode={isInEditMode}
            onPressImageDelete={props.onDeleteImagePress}
            renderNoImagesMessage={props.renderNoImagesMessage}
            renderBrokenImageMessage={props.renderBrokenImageMessage}
            renderBackButton={(close) => (
              <RoundBackButton {...backLook} style={floatingPlace} onPress={close} />
            )}
          />
        </Animated.View>
        <View style={styles.content}>
          {typeof children === 'function'
            ? children({ isInEditMode, exitEditMode: () => setEditMode(false) })
            : children}
          <EndSpace />
        </View>
        {showActionButton && props.actionButtonType === actionButtonTypes.EDIT && (
          <EditButton
            isInEditMode={isInEditMode}
            buttonColor={props.editButtonColor}
            onPress={onEditPress}
            style={onEdge(1)}
          />
        )}
        {showActionButton && props.actionButtonType === actionButtonTypes.CUSTOM && (
          <CircularButton
            buttonColor={props.actionBtnColor}
            imageSource={props.actionBtnImgSource}
            imageStyle={props.actionBtnImgStyle}
            accessibilityLabel={props.actionBtnLabel}
            onPress={props.onActionBtnPress}
            buttonStyle={onEdge(1)}
          />
        )}
        {props.showSecondActionButton && (
          <CircularButton
            buttonColor={props.actionBtnColor}
            imageSource={props.secondActionBtnImgSource}
            imageStyle={props.secondBtnImgStyle}
            accessibilityLabel={props.secondActionBtnLabel}
            onPress={props.onSecondActionBtnPress}
            {...(showActionButton
              ? {
                  buttonStyle: [onEdge(SECOND_BUTTON_SCALE), styles.besideMain],
                  innerButtonStyle: styles.second,
                }
              : { buttonStyle: onEdge(1) })}
          />
        )}
      </Animated.ScrollView>
      {isInEditMode ? (
        <UploadButton {...backLook} style={floatingPlace} onPress={props.onUploadPress ?? doNothing} />
      ) : (
        <RoundBackButton {...backLook} style={floatingPlace} onPress={() => navigation.goBack()} />
      )}
    </View>
  );
}

/** The button's centre lies on the lower edge of the picture. */
const onEdge = (scale: number) =>
  ({
    position: 'absolute',
    top: IMAGE_SIZE - (BUTTON_SIZE / 2) * scale,
    right: EDIT_BUTTON_VIEW_RIGHT,
  }) as const;

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { minHeight: fullHeight - HEADER_HEIGHT, backgroundColor: core.color.screenBg },
  besideMain: { right: 2 * EDIT_BUTTON_VIEW_RIGHT + BUTTON_SIZE },
  second: { width: SECOND_BUTTON_SCALE * BUTTON_SIZE, height: SECOND_BUTTON_SCALE * BUTTON_SIZE },
});

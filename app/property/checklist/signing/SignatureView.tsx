import { type Ref, useImperativeHandle, useRef } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { object } from '@core/utils/object';
import { WebPage, type WebPageHandle } from '@core/views/pages/WebPage';
import { signaturePage } from './signaturePage';

export type SignatureHandle = { clearSignature: () => void };

type Props = {
  ref?: Ref<SignatureHandle>;
  /** Called after every stroke with all strokes as a PNG data URI, and with an empty text when they are lost. */
  onSave: (dataURI: string) => void;
  style?: StyleProp<ViewStyle>;
};

const source = { html: signaturePage };
const isPicture = (value: unknown): value is string =>
  typeof value === 'string' && value.startsWith('data:image/png;base64,');

export function SignatureView({ ref, onSave, style }: Props) {
  const page = useRef<WebPageHandle>(null);
  useImperativeHandle(ref, () => ({ clearSignature: () => page.current?.post('CLEAR_SIGNATURE') }), []);
  return (
    <WebPage
      ref={page}
      source={source}
      title="Your signature"
      onMessage={(message) => {
        if (object.isRecord(message) && message.type === 'SAVE_SIGNATURE' && isPicture(message.dataURI))
          onSave(message.dataURI);
      }}
      onEnd={() => onSave('')}
      style={style}
    />
  );
}

import React, { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { localOrigin } from '../../config';
import { object } from '../../utils/object';
import { isPageAddress, speakerOf } from './pageSource';
import type { WebPageProps } from './WebPage';

const rights = 'allow-scripts allow-forms allow-popups allow-popups-to-escape-sandbox allow-same-origin';

/** The browser doesn't tell where a frame goes, so the pages of the local services ask: `{goTo: address}`. */
const destination = (origin: string, message: unknown) =>
  origin === localOrigin && object.isRecord(message) && isPageAddress(message.goTo)
    ? message.goTo
    : undefined;

/** In a frame. */
export function WebPage({ ref, source, title, onMessage, onNavigate, loading, style }: WebPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const [speaker] = useState(() => speakerOf(source));
  const [isLoaded, setLoaded] = useState(false);
  const isOurs = 'html' in source;

  useImperativeHandle(
    ref,
    () => ({ post: (message) => frame.current?.contentWindow?.postMessage(message, speaker ?? '*') }),
    [speaker],
  );

  useEffect(() => {
    function listen({ source: page, origin, data }: MessageEvent<unknown>) {
      if (!frame.current || page !== frame.current.contentWindow) return;
      if (!isOurs && origin !== speaker) return;
      const next = destination(origin, data);
      if (!next) onMessage?.(data);
      else if (onNavigate?.(next) !== false) frame.current.src = next;
    }
    addEventListener('message', listen);
    return () => removeEventListener('message', listen);
  }, [isOurs, speaker, onMessage, onNavigate]);

  return (
    <View style={[styles.page, style]}>
      <iframe
        ref={frame}
        title={title}
        sandbox={isOurs ? 'allow-scripts' : rights}
        allow="fullscreen"
        {...(isOurs ? { srcDoc: source.html } : { src: source.address })}
        onLoad={() => setLoaded(true)}
        style={{ flex: 1, border: 0 }}
      />
      {!isLoaded && !!loading && <View style={styles.over}>{loading}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  over: { ...StyleSheet.absoluteFill, backgroundColor: 'white' },
});

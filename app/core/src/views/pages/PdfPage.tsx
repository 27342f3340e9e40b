import React, { useState } from 'react';
import { StyleSheet } from 'react-native';
import Pdf from 'react-native-pdf';
import { browser } from '../../services/browser';
import { ErrorBoundary } from '../loading/ErrorBoundary';

type Props = {
  address: string;
  /** Shown until the document has loaded. */
  loading: React.ReactElement;
};

/** Many browsers on Android download a PDF instead of showing it. */
export const browserShowsPdf: boolean = false;

function Document({ address, loading }: Props) {
  const [hasFailed, setFailed] = useState(false);
  if (hasFailed) throw new Error('A document could not be loaded');
  return (
    <Pdf
      source={{ uri: address }}
      trustAllCerts={false}
      fitPolicy={0}
      renderActivityIndicator={() => loading}
      onError={() => setFailed(true)}
      onPressLink={(link) => browser.open(link)}
      style={styles.page}
    />
  );
}

/** A PDF document as part of a screen. */
export const PdfPage = (props: Props) => (
  <ErrorBoundary>
    <Document {...props} />
  </ErrorBoundary>
);

const styles = StyleSheet.create({ page: { flex: 1 } });

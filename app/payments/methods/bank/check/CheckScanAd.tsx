import { WayCard } from '../WayCard';

export const CheckScanAd = ({ onPress }: { onPress: () => void }) => (
  <WayCard
    icon="camera"
    title="Scan a Check"
    text="Take a photo instead of typing the numbers."
    onPress={onPress}
  />
);

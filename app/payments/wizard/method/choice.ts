import type { FeeSet, PaymentMethod, PaymentOptionFlags } from '@core/api/types';
import type { HeaderRight } from '../ScrollViewWithAnimatedHeader';
import type { Flow, OfferedKind } from './kinds';

/** What a wizard tells of its methods, and hears of the resident's choice. */
export type MethodChoice = {
  flow: Flow;
  headerRight: HeaderRight;
  /** The one that was used last comes first. */
  methods: readonly PaymentMethod[];
  method?: PaymentMethod;
  options: PaymentOptionFlags;
  fees: FeeSet;
  /** Only a one-time payment takes a note along. */
  notes?: { value: string; onSave: (notes: string) => void };
  onBack: () => void;
  onChoose: (method: PaymentMethod) => void;
  onAdd: (kind: OfferedKind) => void;
  /** The bank gave another account for the old one. */
  onReplace: (old: PaymentMethod, method: PaymentMethod) => void;
};

/** What a layout draws. The current method may have to be unlocked before it can pay. */
export type LayoutProps = Omit<MethodChoice, 'onReplace'> & { onContinue: () => void };

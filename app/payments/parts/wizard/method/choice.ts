import type { FeeSet, PaymentMethod, PaymentOptionFlags } from '@core/api/types';
import type { HeaderRight } from '../../ScrollViewWithAnimatedHeader';
import type { Flow, OfferedKind } from './kinds';

/** The props by which the wizards use the method page. */
export type MethodChoice = {
  flow: Flow;
  headerRight: HeaderRight;
  /** The last used one comes first. */
  methods: readonly PaymentMethod[];
  method?: PaymentMethod;
  options: PaymentOptionFlags;
  fees: FeeSet;
  /** Only one-time payments have a note. */
  notes?: { value: string; onSave: (notes: string) => void };
  onBack: () => void;
  onChoose: (method: PaymentMethod) => void;
  /**
   * Called for an account whose bank link has to be renewed first. Without it, this is checked only when the resident
   * continues with the current method.
   */
  onSelectLocked?: (account: PaymentMethod) => void;
  onAdd: (kind: OfferedKind) => void;
  /** The resident has linked another account in place of the old one. */
  onReplace: (old: PaymentMethod, method: PaymentMethod) => void;
};

/** The props of a layout. `onContinue` uses the current method, whose bank link may have to be renewed first. */
export type LayoutProps = Omit<MethodChoice, 'onReplace' | 'onSelectLocked'> & { onContinue: () => void };

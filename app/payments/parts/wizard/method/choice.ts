import type { FeeSet, PaymentMethod, PaymentOptionFlags } from '@core/api/types';
import type { HeaderRight } from '../../ScrollViewWithAnimatedHeader';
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
  /**
   * The resident wants an account whose bank has to be signed in to before. Without it only the current method is looked
   * at, when he goes on with it.
   */
  onSelectLocked?: (account: PaymentMethod) => void;
  onAdd: (kind: OfferedKind) => void;
  /** The bank gave another account for the old one. */
  onReplace: (old: PaymentMethod, method: PaymentMethod) => void;
};

/** What a layout draws. The current method may have to be unlocked before it can pay. */
export type LayoutProps = Omit<MethodChoice, 'onReplace' | 'onSelectLocked'> & { onContinue: () => void };

import { useRef, useState } from 'react';
import type { PaymentOptionFlags } from '@core/api/types';
import { useAsync } from '@core/hooks/useAsync';
import { CameraRefusedError } from '@core/platform/photoPicker';
import { JumpingDots } from '@/components/loading/JumpingDots';
import type { SheetHandle } from '@/components/overlays/BottomSheetWithButtons';
import type { SchemaForm } from '@/components/form/useSchemaForm';
import { useAppDispatch } from '@/store/hooks';
import { useServerAction } from '@/store/hooks/server';
import { messageAction } from '@/store/message/actions';
import { appMessages } from '@/vocabulary/appMessages';
import type { BankFormValues } from '../../../parts/forms/methodForms';
import { usePaymentContext } from '../../../state/usePaymentContext';
import { CameraAccessSheet } from './CameraAccessSheet';
import { type CheckNumbers, ConfirmBankAccount } from './ConfirmBankAccount';
import { Instructions } from './Instructions';
import { Preview } from './Preview';
import { takeCheckPhoto } from './takeCheckPhoto';

type Step =
  | { page: 'instructions' }
  | { page: 'preview'; image: string; isUnreadable?: boolean }
  | { page: 'confirmation'; image: string; read: CheckNumbers };

type Props = {
  form: SchemaForm<BankFormValues>;
  paymentOptions: PaymentOptionFlags;
  isCreating: boolean;
  onSave: (account: BankFormValues) => void;
  onBack: () => void;
};

/** Reads the numbers of a bank account from the photo of a check, for the resident to confirm. */
export function CheckScan({ form, paymentOptions, isCreating, onSave, onBack }: Props) {
  const dispatch = useAppDispatch();
  const { captureCheck } = usePaymentContext();
  const [step, setStep] = useState<Step>({ page: 'instructions' });
  const cameraAccess = useRef<SheetHandle>(null);

  const camera = useAsync({
    deferFn: takeCheckPhoto,
    onResolve: (image) => setStep({ page: 'preview', image }),
    onReject(error) {
      setStep({ page: 'instructions' });
      if (error instanceof CameraRefusedError) cameraAccess.current?.show();
      else dispatch(messageAction.showMessage(appMessages.failedToCapturedCheckImage, { isAnswer: true }));
    },
  });
  const takePhoto = () => void (camera.isLoading || camera.run());

  const image = 'image' in step ? step.image : '';
  const [readNumbers, isReading] = useServerAction(captureCheck, {
    onDone(read) {
      if (!read) return setStep({ page: 'preview', image, isUnreadable: true });
      form.setValue('routingNumber', read.routingNumber);
      form.setValue('accountNumber', read.accountNumber);
      form.setValue('confirmAccountNumber', read.accountNumber);
      setStep({ page: 'confirmation', image, read });
    },
  });

  if (isReading) return <JumpingDots />;
  return (
    <>
      {step.page === 'instructions' && <Instructions onTakePhoto={takePhoto} onBack={onBack} />}
      {step.page === 'preview' && (
        <Preview
          {...step}
          paymentOptions={paymentOptions}
          onTakePhoto={takePhoto}
          onContinue={() => readNumbers(image)}
          onBack={() => setStep({ page: 'instructions' })}
        />
      )}
      {step.page === 'confirmation' && (
        <ConfirmBankAccount
          {...step}
          form={form}
          paymentOptions={paymentOptions}
          isCreating={isCreating}
          onSave={onSave}
          onBack={() => setStep({ page: 'preview', image })}
        />
      )}
      <CameraAccessSheet ref={cameraAccess} />
    </>
  );
}

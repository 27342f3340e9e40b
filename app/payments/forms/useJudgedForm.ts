import { Keyboard } from 'react-native';
import { type DefaultValues, type FieldValues, useForm } from 'react-hook-form';
import type { AnyObjectSchema } from 'yup';
import { useAppDispatch } from '@/store/hooks';
import { messageAction } from '@/store/message/actions';
import { getFirstError, judgeBy } from './judge';

type Options = {
  /** Of a form that nobody has touched nothing is said: its fields are only marked. */
  isQuietAtFirst?: boolean;
};

/** A form that tells one mistake at a time. What was entered stays in it, and goes where `submit(send)` sends it. */
export function useJudgedForm<Values extends FieldValues>(
  schema: AnyObjectSchema,
  start: Values,
  { isQuietAtFirst = false }: Options = {},
) {
  const dispatch = useAppDispatch();
  const { control, formState, handleSubmit, setValue } = useForm<Values>({
    defaultValues: start as DefaultValues<Values>,
    resolver: judgeBy(schema),
  });
  const isSilent = isQuietAtFirst && !formState.isDirty && !formState.isSubmitted;

  function submit(send: (values: Values) => void) {
    Keyboard.dismiss();
    void handleSubmit(send, (errors) => {
      const error = getFirstError(errors);
      if (error && !isSilent) dispatch(messageAction.showFormMessage(error, 'error'));
    })();
  }
  return { control, setValue, submit };
}

export type JudgedForm<Values extends FieldValues> = ReturnType<typeof useJudgedForm<Values>>;

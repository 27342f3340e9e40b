import { Keyboard } from 'react-native';
import { type DefaultValues, type FieldValues, useForm } from 'react-hook-form';
import type { AnyObjectSchema } from 'yup';
import { useAppDispatch } from '@/store/hooks';
import { messageAction } from '@/store/message/actions';
import { getFirstError, schemaResolver } from './schemaResolver';

type Options = {
  /** An untouched form shows no message when it is submitted. Its fields still show what is missing. */
  isQuietAtFirst?: boolean;
};

/**
 * A form with a schema. `submit(send)` validates it first: the message bar shows the first error, each field its own.
 */
export function useSchemaForm<Values extends FieldValues>(
  schema: AnyObjectSchema,
  start: Values,
  { isQuietAtFirst = false }: Options = {},
) {
  const dispatch = useAppDispatch();
  const { control, formState, handleSubmit, setValue } = useForm<Values>({
    defaultValues: start as DefaultValues<Values>,
    resolver: schemaResolver(schema),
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

export type SchemaForm<Values extends FieldValues> = ReturnType<typeof useSchemaForm<Values>>;

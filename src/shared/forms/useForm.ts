import { pluckValidationErrors, runValidation, type FormMachine, type Submit } from './createStateMachine';
import { useFormMachine } from './useFormMachine';

type FormOptions<Fields extends object> = {
  createMachine: (onSubmit: Submit<Fields>) => FormMachine;
  /** What the member has typed so far; the screen keeps it. */
  fields: Fields;
  /** What the programme holds already. A field that still says so passes, whatever the rules for new texts. */
  stored?: Partial<Fields>;
  onSubmit: Submit<Fields>;
};

/**
 * The protocol of the app's form pages: a field is checked when it is left, "submit" checks them all and sends them,
 * also when they were sent before.
 */
export function useForm<Fields extends object>({ createMachine, fields, stored, onSubmit }: FormOptions<Fields>) {
  const [form, send, actor] = useFormMachine(createMachine, onSubmit);

  // Handlers may act twice between two drawings, so they ask the form itself where it stands.
  const isSent = () => actor.getSnapshot().matches('server_success');
  const reset = () => send({ type: 'RESET_FORM' });
  const check = (fieldName: string) => {
    const currentState = actor.getSnapshot().value;
    runValidation({ fields: fields as Record<string, unknown>, stored, currentState, fieldName }, send);
  };
  const handleEdit = () => {
    if (isSent()) reset();
  };

  return {
    /** The message under each field. */
    errors: pluckValidationErrors(form),
    /** Why the last submission was refused as a whole. */
    serverError: form.context.serverError,
    // A press on the button leaves the field first: were the button busy with that check, the press would be lost.
    isBusy:
      (form.matches('validation') && form.context.currentField === 'submit') || form.matches('validation_success'),
    isSent,
    reset,
    /** To be called when the named field is left. */
    check,
    /** To be called with each edit. */
    handleEdit,
    submit: () => {
      handleEdit();
      check('submit');
    },
  };
}

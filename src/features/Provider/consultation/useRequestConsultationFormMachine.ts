import { useEffect, useEffectEvent, useState } from 'react';

import { plainText } from '@/shared/format/text';
import { createStateMachine, type Submit } from '@/shared/forms/createStateMachine';
import type { FieldSchema } from '@/shared/forms/schema';
import { useForm } from '@/shared/forms/useForm';
import { emailValidation, phoneNumberValidation, required } from '@/shared/forms/validation';

export type ConsultationFields = Record<'firstName' | 'lastName' | 'email' | 'phoneNumber', string>;

const lettersOnly: FieldSchema = {
  read: plainText,
  trim: true,
  rules: [{ message: 'Enter letters only.', test: (value) => /^[a-zA-Z ]+$/.test(value) }],
};

/** A form shows the last rule that fails, so the one for an empty field goes to the end. */
const requiredAs = (name: string, field: FieldSchema): FieldSchema => ({
  ...field,
  rules: [...field.rules, { ...required, message: `${name} is a required field.` }],
});

export const RequestConsultationSchema = {
  firstName: requiredAs('First name', lettersOnly),
  lastName: requiredAs('Last name', lettersOnly),
  email: requiredAs('Email', emailValidation),
  phoneNumber: requiredAs('Phone number', phoneNumberValidation),
};

const RequestConsultationInitialContext = { fields: { firstName: '', lastName: '', email: '', phoneNumber: '' } };

const createRequestConsultationMachine = (onSubmit: Submit<ConsultationFields>) =>
  createStateMachine({
    name: 'request_consultation_form',
    schema: RequestConsultationSchema,
    initialContext: RequestConsultationInitialContext,
    onSubmit,
  });

type FormOptions = {
  onSubmit: Submit<ConsultationFields>;
  /** They may arrive late, and then fill only the fields that the member has not touched. */
  defaultFields?: ConsultationFields;
};

export function useRequestConsultationFormMachine({ onSubmit, defaultFields }: FormOptions) {
  const [typed, setTyped] = useState<Partial<ConsultationFields>>({});
  const fields = { ...RequestConsultationInitialContext.fields, ...defaultFields, ...typed };
  const form = useForm({
    createMachine: createRequestConsultationMachine,
    fields,
    stored: defaultFields,
    onSubmit,
  });
  const [fieldInError] = Object.keys(form.errors);

  // A message disables "Submit", so it must go as soon as its field is mended, not only when the field is left.
  const checkAgain = useEffectEvent(() => fieldInError && form.check(fieldInError));
  useEffect(() => void checkAgain(), [fields.firstName, fields.lastName, fields.email, fields.phoneNumber]);

  const setterOf = (name: keyof ConsultationFields) => (text: string) => {
    // A masked field also reports the value that it is given, which is no typing.
    if (text !== fields[name]) setTyped((before) => ({ ...before, [name]: text }));
  };

  return {
    validationErrors: form.errors,
    hasErrors: Boolean(fieldInError),
    // Also for "submit": `form.submit` would send a sent form again.
    runMachine: (name: keyof ConsultationFields | 'submit') => () => form.check(name),
    inputs: {
      ...fields,
      setFirstName: setterOf('firstName'),
      setLastName: setterOf('lastName'),
      setEmail: setterOf('email'),
      setPhoneNumber: setterOf('phoneNumber'),
    },
  };
}

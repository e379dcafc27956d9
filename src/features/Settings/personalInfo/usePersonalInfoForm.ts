import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { useToast } from '@/components/toast/ToastProvider';
import { readFields, validate } from '@/shared/forms/schema';
import { useForm } from '@/shared/forms/useForm';

import { createUpdatePersonalInformationFormMachine, personalInfoSchema, type PersonalInfo } from './personalInfoForm';
import { useSavePersonalInfo } from './useSavePersonalInfo';

type Edits = Partial<PersonalInfo>;

/** The edits that say something else than the given values, as they are sent. */
const differing = (edits: Edits, from: Record<string, string>): Edits =>
  Object.fromEntries(
    Object.entries(readFields(personalInfoSchema, edits, from)).filter(([name, value]) => from[name] !== value),
  );

const FIELD_NAMES: Record<string, string> = { firstName: 'First name', lastName: 'Last name', zipCode: 'Zip code' };

/** A form without a button. It shows what is stored or on its way there, and over that each edit until it is saved. */
export function usePersonalInfoForm(profileId: string, stored: PersonalInfo) {
  const { save, onItsWay } = useSavePersonalInfo(profileId);
  const [edits, setEdits] = useState<Edits>({});
  const known = onItsWay ?? stored;
  const values = { ...known, ...edits };

  const form = useForm({
    createMachine: createUpdatePersonalInformationFormMachine,
    fields: values,
    stored: known,
    onSubmit: async (sent) => {
      await save(sent);
      setEdits((latest) => differing(latest, sent));
    },
  });

  // A save is asked for, not run: so it waits for the one before it, and a tray's old handler sends today's values.
  const [savesAskedFor, setSavesAskedFor] = useState(0);
  const savesBegun = useRef(0);
  const askForSave = () => setSavesAskedFor((count) => count + 1);
  const beginSave = useEffectEvent(form.submit);
  useEffect(() => {
    if (form.isBusy || savesBegun.current === savesAskedFor) return;
    savesBegun.current = savesAskedFor;
    beginSave();
  }, [form.isBusy, savesAskedFor]);

  // On phones a press on "Back" leaves the field its focus, and a page that has closed hears of no blur.
  const navigation = useNavigation();
  const { showToast } = useToast();
  const saveLastEdit = useEffectEvent(() => {
    const unsaved = differing(edits, known);
    if (Object.keys(unsaved).length === 0) return;
    const latest = { ...known, ...unsaved };
    const mistake = validate(personalInfoSchema, latest, known)?.inner.at(-1);
    if (!mistake) return void save(latest).catch(() => {});
    const reason = `${FIELD_NAMES[mistake.path]}: ${mistake.message}`;
    showToast({ text: `Your profile information was not updated. ${reason}`, variant: 'warning' });
  });
  useEffect(
    () =>
      navigation.addListener('beforeRemove', ({ data: { action } }) => {
        // A reset comes with a logout.
        if (action.type !== 'RESET') saveLastEdit();
      }),
    [navigation],
  );

  const edit = (change: Edits) => setEdits((before) => ({ ...before, ...change }));

  return {
    values,
    errors: form.errors,
    isSaving: form.isBusy,
    edit,
    choose: (change: Edits) => {
      edit(change);
      askForSave();
    },
    leave: (name: keyof PersonalInfo) => {
      const unsaved = differing(edits, known);
      if (form.isBusy || !(name in unsaved || form.errors[name])) return;
      // A mistake that was typed away again leaves nothing to send.
      if (Object.keys(unsaved).length === 0) form.reset();
      else askForSave();
    },
  };
}

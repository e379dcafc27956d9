import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { useForm } from '@/shared/forms/useForm';

import { createUpdatePersonalInformationFormMachine, type PersonalInfo } from './personalInfoForm';
import { useSavePersonalInfo } from './useSavePersonalInfo';

type Edits = Partial<PersonalInfo>;

/** The edits that say something else than the given values. */
const differing = (edits: Edits, from: Record<string, string>): Edits =>
  Object.fromEntries(Object.entries(edits).filter(([name, value]) => from[name] !== value));

/** A form without a button. It shows what is stored or on its way there, and over that each edit until it is saved. */
export function usePersonalInfoForm(profileId: string, stored: PersonalInfo) {
  const { save, onItsWay } = useSavePersonalInfo(profileId);
  const [edits, setEdits] = useState<Edits>({});
  const known = onItsWay ?? stored;
  const values = { ...known, ...edits };

  const form = useForm({
    createMachine: createUpdatePersonalInformationFormMachine,
    fields: values,
    onSubmit: async (sent) => {
      await save(sent);
      setEdits((latest) => differing(latest, sent));
    },
  });

  // A save is asked for, not run: so it waits for the one before it, and a tray's old handler sends today's values.
  const [savesAskedFor, setSavesAskedFor] = useState(0);
  const savesBegun = useRef(0);
  const askForSave = () => setSavesAskedFor((count) => count + 1);
  const beginSave = useEffectEvent(() => {
    form.handleEdit();
    form.submit();
  });
  useEffect(() => {
    if (form.isBusy || savesBegun.current === savesAskedFor) return;
    savesBegun.current = savesAskedFor;
    beginSave();
  }, [form.isBusy, savesAskedFor]);

  // On phones a press on "Back" leaves the field its focus, and a page that has closed hears of no blur.
  const navigation = useNavigation();
  const saveLastEdit = useEffectEvent(() => {
    if (Object.keys(differing(edits, known)).length === 0) return;
    if (form.isBusy) save(values).catch(() => {});
    else beginSave();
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

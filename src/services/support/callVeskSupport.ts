import { showAlert } from '@/platform/alert';
import { VESK_SUPPORT } from '@/services/config/links';
import { openPhoneCall } from '@/services/linking/openUrl';

/** Calls the member-support line, or tells the member that this device makes no calls. */
export function callVeskSupport() {
  openPhoneCall(VESK_SUPPORT.phoneForCalling).catch(() =>
    showAlert('Phone calls are not enabled on this device.', '', [{ text: 'OK' }]),
  );
}

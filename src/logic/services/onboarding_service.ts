import { getFlag, store } from '../../platform/settings_store';

const key = 'onboarding_completed';

/** Whether the first-run slides were finished or skipped. */
export const hasCompletedOnboarding = (): boolean => getFlag(key);

export const markOnboardingCompleted = (): boolean => store(key, true);

import { useState } from 'react';
import { hasCompletedOnboarding } from '../../logic/services/onboarding_service';
import { lazyScreen } from '../widgets/lazy_screen';
import { OnboardingScreen } from './onboarding_screen/onboarding_screen';

const FirstTimeOnboardingScreen = lazyScreen(async () => {
  const { FirstTimeOnboardingScreen } = await import('./onboarding_screen/first_time_onboarding_screen');
  return FirstTimeOnboardingScreen;
});

if (!hasCompletedOnboarding()) FirstTimeOnboardingScreen.preload(); // while the texts are on their way

/** The first screen of the app: the slides at the very first start, the start screen ever after. */
export function AppStartupScreen() {
  const [showFirstTimeOnboarding, setShowFirstTimeOnboarding] = useState(() => !hasCompletedOnboarding());
  if (!showFirstTimeOnboarding) return <OnboardingScreen />;
  return <FirstTimeOnboardingScreen onComplete={() => setShowFirstTimeOnboarding(false)} />;
}

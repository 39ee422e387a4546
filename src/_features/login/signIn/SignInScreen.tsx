import { useState } from 'react';
import { pictureOf, useGetOnboardingScreens } from '../queries/onboardingScreens';
import { SceneWithImage } from '../scene/SceneWithImage';
import { SignIn } from './SignIn';

/** The sign-in over the last photo of the onboarding. */
export function SignInScreen() {
  const { data: screens, isFetching } = useGetOnboardingScreens();
  const [isInsertingNumber, setIsInsertingNumber] = useState(false);
  // No photo rather than one that is exchanged a moment later.
  const image = isFetching ? undefined : pictureOf(screens?.at(-1));

  return (
    <SceneWithImage image={image} showLogo={!isInsertingNumber}>
      <SignIn onChangeInsertingNumber={setIsInsertingNumber} />
    </SceneWithImage>
  );
}

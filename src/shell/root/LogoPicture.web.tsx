import { TarvoLogo } from '@/_components/svg';

/** Part of the page's own code: a picture would come after it. */
export const LogoPicture = ({ size }: { size: number }) => <TarvoLogo width={size} height={size} />;

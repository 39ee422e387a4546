import { TarvoLogo } from '@/_components/svg';

/** Drawn by the page's own code, since a picture would arrive later. */
export const LogoPicture = ({ size }: { size: number }) => <TarvoLogo width={size} height={size} />;

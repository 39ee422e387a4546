const BYTES_IN_A_MEGABYTE = 1_048_576;

export function bytesToMb(bytes: number): number {
  return Math.round((bytes / BYTES_IN_A_MEGABYTE) * 100) / 100;
}

export interface GenericErrorProps {
  resetErrorBoundary: () => void;
  error?: Error;
}

export function GenericError(_props: GenericErrorProps) {
  return null;
}

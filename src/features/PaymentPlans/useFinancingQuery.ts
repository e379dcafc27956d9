interface FinancingQuery {
  financingApplication?: { status?: string; borrowerStatus?: string };
  financingPatient?: { id: string };
  loading: boolean;
  error?: Error;
}

export const useFinancingQuery = (): FinancingQuery => ({ loading: false });

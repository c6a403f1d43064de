import { useEffect, useRef } from 'react';
import type { CompanyEyeIndicator } from '#features/company_diagnosis/company_diagnosis.ts';
import { Dudod } from '#shell/services/device.ts';

/** Reports what the user does with an indicator. */
export function report(event: string, indicator: CompanyEyeIndicator, more?: { month: string }) {
  const { code, name } = indicator.data_indicator_definition;
  Dudod.uploadDudodInfo(event, { indicator_code: code, indicator_name: name, ...more });
}

/** Reports that the home screen was opened, and how long it stayed open. */
export function useVisitReport(month: string) {
  const first = useRef(month);
  useEffect(() => {
    const since = performance.now();
    Dudod.uploadDudodInfo('view_rde', { month: first.current });
    return () => {
      Dudod.uploadDudodInfo('stay_rde', { duration: (performance.now() - since) / 1000 });
    };
  }, []);
}

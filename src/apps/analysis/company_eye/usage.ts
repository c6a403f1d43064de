import { useEffect, useRef } from 'react';
import type { CompanyEyeIndicator } from '#features/company_diagnosis/company_diagnosis.ts';
import { Dudod } from '#shell/services/device.ts';

/** Reports to the usage statistics what the user does with an indicator. */
export function reportIndicatorEvent(
  event: string,
  indicator: CompanyEyeIndicator,
  more?: { month: string },
) {
  const { code, name } = indicator.data_indicator_definition;
  Dudod.uploadDudodInfo(event, { indicator_code: code, indicator_name: name, ...more });
}

/** Reports to the usage statistics that the home screen was opened, and how many seconds it stayed open. */
export function useVisitReport(month: string) {
  const firstMonth = useRef(month);
  useEffect(() => {
    const openedAt = performance.now();
    Dudod.uploadDudodInfo('view_rde', { month: firstMonth.current });
    return () => {
      Dudod.uploadDudodInfo('stay_rde', { duration: (performance.now() - openedAt) / 1000 });
    };
  }, []);
}

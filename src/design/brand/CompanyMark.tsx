/*
 * Draws a mark of two paths, each in its own colour for the current theme mode. They share one
 * square canvas, which is scaled to `size`.
 */
import { Path, Svg } from 'react-native-svg';

import { useThemeMode } from '@/design/theme/useThemeMode';
import { COMPANY_MARK, companyMarkColours } from '@/design/tokens/marks';

/** The company that makes the app. */
export function CompanyMark({ size = 16 }: { size?: number }) {
  const { left, right } = companyMarkColours(useThemeMode().mode);
  return (
    <Svg width={size} height={size} viewBox={`0 0 ${COMPANY_MARK.canvas} ${COMPANY_MARK.canvas}`}>
      <Path d={COMPANY_MARK.left} fill={left} />
      <Path d={COMPANY_MARK.right} fill={right} />
    </Svg>
  );
}

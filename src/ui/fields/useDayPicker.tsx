import DateTimePicker from '@react-native-community/datetimepicker';
import { useState } from 'react';

import { calendarDay, dateOf } from '@/core/format/dates';

/** The platform's date picker. `pick` opens it, on today if there is no day yet. `picker` has to be rendered. */
export function useDayPicker(day: string, onPick: (day: string) => void) {
  const [start, setStart] = useState<Date | null>(null);
  return {
    pick: () => setStart(day ? dateOf(day) : new Date()),
    picker: start && (
      <DateTimePicker
        mode="date"
        value={start}
        onValueChange={(_, date) => {
          setStart(null);
          onPick(calendarDay(date));
        }}
        onDismiss={() => setStart(null)}
      />
    ),
  };
}

import DateTimePicker from '@react-native-community/datetimepicker';
import { useState } from 'react';

import { calendarDay, dateOf } from '@/core/format/dates';

/** The platform's calendar, which `pick` opens; `picker` has to be drawn for it. An empty day opens on today. */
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

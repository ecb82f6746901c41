import { View } from 'react-native';

import { figure } from '@/design/tokens/scales';
import { Mascot } from '@/mascot/Mascot';
import { type MascotMood, MOODS } from '@/mascot/moods';

const moods = Object.keys(MOODS) as MascotMood[];

/** Many animated faces, to measure what they cost. */
export function FortyFacesSection() {
  return (
    <View className="flex-1 flex-row flex-wrap bg-app-background">
      {Array.from({ length: 40 }, (_, i) => (
        <Mascot key={i} seed={`${i}`} size={figure.xl} mood={moods[i % moods.length]} lively />
      ))}
    </View>
  );
}

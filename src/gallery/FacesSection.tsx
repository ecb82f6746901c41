import { useState } from 'react';

import { ActionButton } from '@/design/buttons/ActionButton';
import { Text } from '@/design/Text';
import { figure } from '@/design/tokens/scales';
import { VStack } from '@/design/VStack';
import { Samples } from '@/gallery/Samples';
import { AnimatedBlobFace } from '@/mascot/AnimatedBlobFace';
import { BlobFace } from '@/mascot/BlobFace';
import { Mascot } from '@/mascot/Mascot';
import { EXPRESSIONS, GUEST_SEED, HELPER_SEED, type MascotMood, MOODS } from '@/mascot/moods';

const PEOPLE = ['Ana', 'Luis', 'Rosa', 'Iván', 'Carmen', 'Jorge', 'Elena', 'Pablo', 'Sofía', 'Diego', 'Marta', 'Hugo'];
const STORES = ['Panadería Sol', 'Frutas Luna', 'Ferretería Norte', 'Café Centro', 'Farmacia Río', 'Librería Faro'];

export function FacesSection() {
  return (
    <VStack className="gap-xl">
      <Samples title="Gestos, quietos y vivos" className="gap-lg">
        {Object.entries(EXPRESSIONS).map(([name, expression]) => (
          <VStack key={name} className="items-center gap-xs">
            <BlobFace name={GUEST_SEED} size={figure.xl} background="circle" expression={expression} />
            <AnimatedBlobFace name={HELPER_SEED} size={figure.xl} expression={expression} animate />
            <Text size="caption">{name}</Text>
          </VStack>
        ))}
      </Samples>
      <Samples title="Personas">
        {PEOPLE.map((seed) => (
          <Mascot key={seed} seed={seed} size={figure.lg} lively />
        ))}
      </Samples>
      <Samples title="Tiendas">
        {STORES.map((seed) => (
          <Mascot key={seed} seed={seed} size={figure.lg} shape="squircle" />
        ))}
      </Samples>
      <ChangingFaces />
    </VStack>
  );
}

function ChangingFaces() {
  const moods = Object.keys(MOODS) as MascotMood[];
  const [turn, setTurn] = useState(0);
  const mood = moods[turn % moods.length]!;
  return (
    <Samples title="De un ánimo a otro">
      {[HELPER_SEED, GUEST_SEED].map((seed) => (
        <Mascot key={seed} seed={seed} size={figure.xxl} mood={mood} lively />
      ))}
      <ActionButton size="sm" tone="secondary" label={mood} onPress={() => setTurn(turn + 1)} />
    </Samples>
  );
}

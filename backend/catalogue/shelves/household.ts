/**
 * Lists household goods as rows of name, picture with colour, price and description. The
 * platform's own store sells this shelf next to technology. The picture word names a drawing and
 * not a kind of goods: the storage box uses `gift` and the detergent `soap`. Two rows are samples:
 * "Olla de 5 litros" has 15 per cent off for eight days, and "Vela para mesa" is
 * `withABrokenPicture`. Their slugs in samples.ts have to follow if the names change.
 */
export const household = `
Taza de cerámica | mug #e07a5f | 6.50 | Hecha a mano. Va al microondas.
Taza viajera | mug #4fa7a0 | 13.90 | Mantiene el café caliente tres horas.
Juego de tazas, 4 unidades | mug #f2c35a | 21.50 | Cuatro colores que combinan.
Sartén antiadherente de 24 cm | pan #e0654e | 19.90 | Nada se pega y casi no pide aceite.
Sartén de hierro | pan #4b4658 | 34.50 | Ya viene curada. Dura para siempre.
Olla de 5 litros | pot #3d8bd4 | 32.90 | Para sancocho de domingo.
Olla arrocera | pot #f2f0ea | 29.80 | Doce tazas y función para mantener caliente.
Vajilla, 12 piezas | plates #8fb8d8 | 38.50 | Para cuatro personas. Platos hondos incluidos.
Platos de postre, 6 unidades | plates #e8a0b4 | 14.90 | Con borde pintado.
Tabla de picar con cuchillo | board #c98a4b | 16.40 | Madera de teca cultivada.
Lámpara de mesa | lamp #f0c15c | 24.90 | Pantalla de tela. El foco va incluido.
Cojín decorativo | cushion #7c6fd0 | 9.80 | Con funda que se lava.
Cojín de lana tejida | cushion #d9a05b | 18.90 | Tejido en telar de la sierra.
Toallas de baño, 3 piezas | towels #4fb0c6 | 22.50 | Gruesas y de secado rápido.
Toallas de mano, 4 unidades | towels #e58fae | 9.90 | Para el lavabo y la cocina.
Vela para mesa | candle #f5e6c8 | 5.40 | Sin aroma, para cenar.
Escoba con recogedor | broom #e07a5f | 7.90 | El recogedor se engancha al mango.
Maceta con planta artificial | plant #f2f0ea | 12.40 | No pide agua ni sol.
Detergente líquido, 2 litros | soap #5f9bd4 | 6.80 | Para ropa blanca y de color.
Lavavajilla de limón, 750 ml | soap #b4c63b | 2.60 | Corta la grasa a la primera.
Caja organizadora | gift #b8a48a | 8.20 | Con tapa. Se apila.
Focos cálidos para sala, 2 unidades | bulb #f2b85a | 4.80 | Vidrio ámbar, estilo antiguo.
`;

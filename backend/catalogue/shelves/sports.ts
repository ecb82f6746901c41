/**
 * Lists the sports goods in rows of name, picture with colour, price and description. The template
 * string starts and ends with a line break, so splitting it by lines gives an empty first and last
 * piece that hold no product. "Botella térmica de 750 ml" is the sample `soldOutInOneColour`:
 * samples.ts marks its variant at index 1, the second one, as sold out. The slug there has to
 * change along with the name.
 */
export const sports = `
Balón de fútbol número 5 | football #3b3546 | 19.90 | Cosido a mano. Para césped y sintético.
Balón de fútbol sala | football #e0654e | 22.40 | Bajo rebote.
Balón de básquet | basketball #e8803c | 21.50 | Caucho para cancha de cemento.
Balón de vóley | basketball #f2d98a | 17.90 | Suave, para playa y ecuavóley.
Mancuernas de 3 kg, par | dumbbell #4fa7a0 | 18.50 | Recubiertas, no dañan el piso.
Mancuernas de 5 kg, par | dumbbell #7c6fd0 | 27.90 | Hexagonales, no se ruedan.
Colchoneta de yoga | mat #8a6fb8 | 16.90 | Seis milímetros y antideslizante.
Colchoneta gruesa | mat #5fa88f | 23.50 | Para abdominales sin dolor de espalda.
Botella térmica de 750 ml | flask #3d8bd4 | 17.90 | Fría veinticuatro horas, caliente doce.
Botella deportiva de 1 litro | flask #e0516a | 7.20 | Con medidas y pico que no gotea.
Raqueta de tenis | racket #d8435a | 36.00 | Para empezar con buen pie. Trae funda.
Juego de raquetas de playa | racket #f2a93b | 12.50 | Dos raquetas y una pelota.
Camiseta deportiva | tshirt #3fa0c8 | 14.90 | Seca rápido.
Pantaloneta para correr | trousers #e07a5f | 15.50 | Con bolsillo para las llaves.
Zapatos para correr | sneaker #5f9bd4 | 59.90 | Amortiguan en vereda y en pista.
Medias deportivas, 3 pares | socks #e8e4f0 | 7.40 | Refuerzo en talón y punta.
Gorra para correr | cap #8cc152 | 10.90 | Liviana y con malla.
Mochila de hidratación | backpack #f08a3c | 32.00 | Con bolsa de dos litros.
Toalla deportiva | towels #6fb8c9 | 6.90 | Pequeña y muy absorbente.
Proteína de vainilla, 900 g | vitamins #e2c48a | 31.90 | Veinticuatro gramos por porción.
`;

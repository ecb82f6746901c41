/**
 * Holds the toys as rows of name, picture with colour, price and description. "Robot para armar y
 * programar" is the sample `soldOut`, with a stock of 0; "Robot que camina" shares its picture
 * word but not its colour, and isn't a sample. A new toy needs just one more line between the
 * backticks, with its three bars, as `shelves.toys` takes the whole text. Line breaks part the
 * products, so a description can't run over two lines; longer texts go into `descriptions` in
 * samples.ts.
 */
export const toys = `
Oso de peluche grande | teddy #c98a4b | 21.90 | Mide sesenta centímetros y es muy abrazable.
Oso de peluche de bolsillo | teddy #e8b48a | 7.50 | Cabe en la lonchera.
Carro de madera | car #e0654e | 12.40 | Pintado a mano con tinte no tóxico.
Carro a control remoto | car #3d8bd4 | 28.90 | Sube veredas. Trae batería recargable.
Pista con dos carros | car #f2a93b | 24.50 | Se arma de tres maneras distintas.
Bloques de madera, 50 piezas | blocks #d8435a | 18.60 | Para construir torres y tumbarlas.
Bloques para armar, 120 piezas | blocks #7c6fd0 | 15.90 | Compatibles con las marcas conocidas.
Cubos del abecedario | blocks #4fa7a0 | 9.90 | Letras, números y dibujos.
Robot que camina | robot #5f9bd4 | 19.80 | Baila, habla y esquiva paredes.
Robot para armar y programar | robot #f08a3c | 42.50 | Desde los ocho años. Se programa con tarjetas.
Rompecabezas de animales, 100 piezas | puzzle #5fa35a | 8.20 | Con fauna del país.
Rompecabezas del mapa del Ecuador | puzzle #f2b134 | 6.90 | Una pieza por provincia.
Rompecabezas panorámico, 1000 piezas | puzzle #8a6fb8 | 16.40 | Un malecón al atardecer. Para un fin de semana largo.
Pato de baño | duck #f7c92f | 3.20 | Flota derecho y no cría moho.
Familia de patitos, 4 unidades | duck #f29a4b | 6.80 | Una mamá y tres patitos.
Cometa clásica | kite #e0516a | 5.40 | Con cola larga y treinta metros de piola.
Cometa de delta | kite #3fa0c8 | 11.90 | Vuela con poco viento.
Pelota de playa | basketball #4fb0c6 | 4.10 | Se infla en un minuto.
Balón infantil | football #e0654e | 7.60 | Número tres, suave para pies pequeños.
Tableta de dibujo con luz | tablet #8cc152 | 13.80 | Se borra con un botón.
Mochila escolar de robot | backpack #5f9bd4 | 22.40 | Con bolsillo para la botella.
Globos de colores, 25 unidades | balloons #e8739a | 3.90 | De látex biodegradable.
`;

/**
 * Holds the bakery's goods as text, a row for each: name, picture word with its colour, price,
 * description. The vertical bar parts the four fields, so it can't be used inside one; commas can,
 * as in "Pan de agua, 10 unidades". Slugs in samples.ts match some of these names in lower case,
 * without accents or commas: `plain` is 'pan-de-agua-10-unidades', and `offerWithoutEnd`,
 * `withoutPictures` and `overAHundredReviews` stand for the chocolate cake, the banana bread and
 * the butter croissant. Rename such a row and its sample together, or the stock, offer or review
 * count keyed by that slug no longer fits the name.
 */
export const bakery = `
Pan de yuca, 6 unidades | buns #e8b75a | 2.40 | Salen calientes cada hora. Llevan queso fresco de la zona y almidón de yuca.
Pan de agua, 10 unidades | buns #d9a05b | 1.50 | El de todos los días, crocante por fuera. Aguanta bien hasta la noche.
Pan integral de molde | loaf #b07a46 | 2.85 | Con avena, linaza y sin azúcar añadida. Viene en 18 rebanadas.
Pan de molde blanco | loaf #d9a566 | 2.10 | Suave y de miga cerrada. Ideal para sánduches.
Baguette de masa madre | baguette #cf9448 | 1.90 | Fermenta 24 horas. Corteza gruesa y miga con carácter.
Pan de queso, 4 unidades | buns #f0c15c | 2.20 | Relleno hasta el borde con queso manaba.
Croissant de mantequilla | croissant #e0a04a | 1.35 | Hojaldrado a mano con mantequilla de verdad.
Croissants surtidos, caja de 6 | croissant #cc8a3d | 7.50 | Dos naturales, dos de chocolate y dos de almendra.
Empanada de carne | empanada #d98f3f | 1.25 | Al horno, con carne mechada, huevo y pasas.
Empanada de queso | empanada #e8b04d | 1.10 | Al horno y con azúcar espolvoreada, como la de la abuela.
Empanadas de verde, 4 unidades | empanada #c9a24b | 4.20 | Masa de plátano verde rellena de queso. Listas para freír.
Torta de chocolate, 10 porciones | cake #6f4632 | 16.90 | Tres capas húmedas con ganache. Pídela con dos horas de anticipación si es para hoy.
Torta tres leches, 12 porciones | cake #e7c9a0 | 18.50 | Esponjosa y bien bañada. Lleva merengue y canela.
Torta de frutilla, 10 porciones | cake #e2748c | 17.50 | Crema batida y frutillas de la sierra.
Cupcakes de vainilla, caja de 6 | cupcake #f0a3b8 | 8.40 | Con crema de mantequilla de colores.
Cupcake de maracuyá | cupcake #f2b53c | 1.60 | Relleno de dulce de maracuyá.
Galletas con chispas, 8 unidades | cookie #c98d4e | 3.60 | Grandes, suaves al centro. Chocolate ecuatoriano al 55 %.
Galletas de avena y pasas, 8 unidades | cookie #b98550 | 3.40 | Endulzadas con panela.
Dona glaseada | donut #e98aa5 | 0.95 | Glaseado de frutilla y grageas.
Donas surtidas, caja de 12 | donut #8b5a3c | 9.60 | Doce sabores, uno de cada uno.
Mil hojas de manjar | cake #d8a25a | 2.25 | Hojaldre y manjar de leche. Porción individual.
Pan de banano y nuez | loaf #9b6a3f | 5.40 | Con banano bien maduro de la costa.
`;

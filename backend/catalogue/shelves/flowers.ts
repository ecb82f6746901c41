/**
 * Lists flowers, plants, candles and gifts, a row for each with name, picture and colour, price
 * and description. Names tell sizes apart: the red roses come as "12 tallos", the single rose as a
 * row of its own. Three names match samples: the orchid is `lastOne` with a stock of 1, the
 * vanilla candle is `offerOnTheCheapestSize` with 20 per cent off for five days, and "Ramo
 * campestre" is `aDozenReviews` with 12. Renaming one of them means changing its slug in
 * samples.ts as well.
 */
export const flowers = `
Ramo de rosas rojas, 12 tallos | rose #c9283e | 18.00 | Rosas de exportación, frescas de hoy. Duran una semana con agua limpia.
Ramo de rosas rosadas, 12 tallos | rose #e8839c | 18.00 | Con follaje y papel kraft.
Rosa individual | rose #d8344f | 2.50 | Envuelta y con tarjeta.
Ramo campestre | bouquet #f0a3b8 | 14.50 | Flores de temporada, cada ramo sale distinto.
Ramo de lirios | bouquet #f5e6c8 | 17.20 | Abren de a poco durante la semana.
Ramo grande de cumpleaños | bouquet #f2a93b | 26.90 | Alegre y con mucho color. Incluye tarjeta escrita a mano.
Girasoles, 5 tallos | sunflower #f7b824 | 13.80 | Altos y muy abiertos.
Girasol individual | sunflower #f2a51e | 3.60 | Envuelto en papel de seda.
Arreglo de girasoles y rosas | sunflower #f08a2c | 24.50 | En base de madera reutilizable.
Suculenta en maceta | plant #e0a06a | 5.90 | Necesita agua cada dos semanas.
Lengua de suegra | plant #8fa8b8 | 11.50 | Casi imposible de matar. Limpia el aire.
Planta de albahaca | plant #c9744b | 3.80 | Para la ventana de la cocina.
Orquídea en flor | plant #b86fc0 | 22.90 | Ecuatoriana. Florece dos veces al año.
Vela aromática de lavanda | candle #a994d4 | 8.90 | Cera de soya, treinta horas.
Vela de vainilla y canela | candle #e2bb86 | 8.90 | Huele a pan recién hecho.
Caja sorpresa | gift #d8435a | 19.90 | Chocolates, una vela y una nota con tus palabras.
Caja de regalo con cinta | gift #4fa7a0 | 4.50 | Vacía, lista para llenar.
Globos de cumpleaños, 5 unidades | balloons #f08a4b | 9.50 | Inflados con helio y con su peso.
Globos para baby shower | balloons #8fc7e8 | 11.90 | En tonos suaves.
Corona de flores secas | bouquet #c9956b | 16.40 | Dura años lejos del sol.
`;

/**
 * Holds the hardware goods in rows of four fields: name, picture with colour, price, description.
 * Numbers turn up in names too, as in "Taladro percutor de 650 W", so the price is known by its
 * place as the third field and not by being a number. A slug writes ñ as n: "Martillo de uña, 16
 * onzas" is 'martillo-de-una-16-onzas', the sample `fromTheClosedStore`. That sample also relies
 * on the shop that sells this shelf, 'store-5' in shops.ts, so moving the shelf to another shop
 * would change what it tries out.
 */
export const hardware = `
Martillo de uña, 16 onzas | hammer #c98a4b | 7.90 | Mango de madera y cabeza forjada.
Martillo de goma | hammer #e0654e | 6.40 | Para cerámica y muebles, sin dejar marca.
Taladro percutor de 650 W | drill #f0a02e | 49.90 | Con velocidad variable. Trae cinco brocas.
Taladro inalámbrico de 12 V | drill #3d8bd4 | 64.50 | Dos baterías y cargador rápido.
Juego de destornilladores, 6 piezas | screwdriver #d8435a | 11.20 | Puntas imantadas y mango antideslizante.
Destornillador de precisión | screwdriver #7c6fd0 | 3.80 | Con ocho puntas guardadas en el mango.
Llave ajustable de 10 pulgadas | wrench #5f7f9b | 9.60 | Acero cromado con escala grabada.
Juego de llaves mixtas, 8 piezas | wrench #e0803c | 18.70 | De 8 a 19 milímetros.
Flexómetro de 5 metros | tape #f2b134 | 4.20 | Con freno y cinta que se lee de los dos lados.
Flexómetro de 8 metros | tape #d8573c | 6.90 | Cinta ancha que no se dobla al medir solo.
Pintura látex interior, 1 galón | paint #f0e0c0 | 16.80 | Lavable, rinde treinta metros cuadrados por mano.
Esmalte para metal, 1 litro | paint #4f6f8f | 8.90 | Protege del óxido.
Rodillo de 9 pulgadas | roller #4fa7a0 | 3.60 | Felpa media, para paredes lisas.
Kit para pintar, 4 piezas | roller #e07a5f | 8.40 | Rodillo, brocha, bandeja y cinta.
Foco LED de 9 W, luz cálida | bulb #f5c542 | 1.60 | Ilumina como uno de sesenta vatios.
Focos LED de 12 W, paquete de 4 | bulb #f2d98a | 6.20 | Luz blanca para cocina y oficina.
Foco inteligente de colores | bulb #c084d8 | 9.90 | Se maneja desde el teléfono.
Lámpara de emergencia | lamp #e8e0c8 | 14.50 | Se enciende sola cuando se va la luz. Dura cuatro horas.
Tijera de uso rudo | scissors #e0654e | 5.30 | Corta cartón, cable delgado y lona.
Escoba de cerdas duras | broom #4f9b6a | 4.40 | Para patios y talleres.
Extensión eléctrica de 5 metros | cable #f08a3c | 7.80 | Tres tomas y cable grueso.
Aceite multiusos, 150 ml | oil #3d6fb4 | 3.90 | Afloja, lubrica y protege.
`;

/**
 * Lists the goods for pets in rows of name, picture with colour, price and description. Decimals
 * in the text follow no single style across the shelves: the cat food here says "1.5 kg", the rice
 * cooker among the appliances "1,8 litros". Only the third field is the price, and there the dot
 * is the rule. "Collar para gato" is the sample `soldOutInAllColours`, with a stock of 0 in
 * samples.ts, so its name and slug belong together.
 */
export const pets = `
Alimento para perro adulto, 3 kg | kibble #d8573c | 13.90 | Con pollo y arroz. Para razas medianas.
Alimento para cachorro, 2 kg | kibble #f2a93b | 11.50 | Croqueta pequeña con calcio.
Alimento para gato, 1.5 kg | kibble #7c6fd0 | 9.90 | Con salmón. Cuida los riñones.
Alimento para gato castrado, 3 kg | kibble #4fa7a0 | 18.20 | Menos grasa, mismo sabor.
Arena para gato, 5 kg | flour #8fb8d8 | 6.40 | Aglomerante y con poco polvo.
Hueso de carnaza | bone #e8d3b0 | 2.30 | Entretiene y limpia los dientes.
Hueso de goma | bone #e0654e | 5.20 | Para mordedores serios.
Premios de pollo, 200 g | bone #d9a05b | 4.10 | Solo pechuga deshidratada.
Plato antideslizante | petBowl #3d8bd4 | 6.90 | De acero, con base de goma.
Plato para comer despacio | petBowl #8cc152 | 8.40 | Para los que tragan sin masticar.
Collar con placa | collar #d8435a | 7.50 | Grabamos el nombre y tu teléfono.
Collar reflectivo | collar #f2b134 | 5.90 | Se ve de noche a cincuenta metros.
Collar para gato | collar #e58fae | 4.30 | Se suelta si se engancha.
Pelota que suena | basketball #8cc152 | 3.60 | Rebota chueco, a propósito.
Champú para perro, 500 ml | shampoo #6fb8c9 | 7.20 | Con avena, para piel sensible.
Cepillo quita pelo | brush #5f7f9b | 9.80 | Saca el pelo suelto sin jalar.
Cama mediana | cushion #c9a27a | 26.50 | Con funda lavable. Para perros de hasta quince kilos.
Manta para mascota | towels #d9896b | 10.90 | Suave y fácil de sacudir.
Mochila transportadora | backpack #5fa88f | 38.00 | Con ventana y base firme.
Vitaminas para perro, 60 tabletas | vitamins #e07a5f | 12.90 | Para el pelo y las articulaciones.
`;

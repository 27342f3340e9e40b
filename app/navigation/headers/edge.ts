/** Phones keep a header's buttons away from the edges by themselves. */
export const headerEdge = { button: 0, picture: 0 };

import { createServices } from './server';

createServices({ port: Number(process.env.PORT || 4000), webRoot: 'build/web' }).then(
  ({ url }) => console.log(`Tolva is ready at ${url}`),
  (error: Error) => {
    console.error(error.message);
    process.exitCode = 1;
  },
);

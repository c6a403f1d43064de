// Metro adds React Native's preset by itself. Some libraries also use `export * as name from`.
module.exports = { plugins: ['@babel/plugin-transform-export-namespace-from'] };

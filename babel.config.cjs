// React Native's preset is in force without being named; some libraries use more of the language.
module.exports = { plugins: ['@babel/plugin-transform-export-namespace-from'] };

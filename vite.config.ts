import { defineConfig } from 'vite';
import { phoneRuntimeConfig } from './host/browser/vite_plugin.ts';

export default defineConfig({ ...phoneRuntimeConfig, root: 'host/browser' });

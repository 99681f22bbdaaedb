import axios, { type AxiosInstance, type CreateAxiosDefaults } from 'axios';

export const createHttpClient = (settings: CreateAxiosDefaults): AxiosInstance => axios.create(settings);

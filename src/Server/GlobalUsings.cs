global using Protocol.Settings;

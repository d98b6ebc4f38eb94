namespace Server.Settings;

/// <summary>A settings file that cannot be used; the text names the file, the key and what is wrong with it.</summary>
public sealed class SettingsException(string message, Exception? inner = null) : Exception(message, inner);

namespace Stage.Desktop;

/// <summary>The system shows no windows, for example because there is no display.</summary>
public sealed class NoWindowException(string message) : Exception(message);

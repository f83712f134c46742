namespace Stage.Desktop;

/// <summary>The player won't get a first picture. The message is one sentence, meant to be shown as it stands.</summary>
public sealed class StartFailedException(string message, Exception? cause = null) : Exception(message, cause);

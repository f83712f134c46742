namespace Vesk.json.exceptions;

/// <summary>
/// Something that the program installs at start-up is missing, so no text of this kind can be read. This is no fault of
/// the text: it passes through every reading call instead of ending as "unreadable", since unreadable saves get deleted.
/// </summary>
public sealed class MissingSetupException(string message) : InvalidOperationException(message);

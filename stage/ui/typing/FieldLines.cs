namespace Stage.UI;

/// <summary>How a <see cref="TextField"/> breaks its text, and so what Enter does.</summary>
public enum FieldLines
{
    /// <summary>A name or a password: it scrolls sideways, and Enter submits.</summary>
    One,

    /// <summary>A letter: it wraps, Enter begins a new line, and Control with Enter submits.</summary>
    Several,

    /// <summary>A message: it wraps, Enter submits, and Shift with Enter begins a new line.</summary>
    SeveralEnterSubmits,
}

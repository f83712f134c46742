namespace zyv.core;

/// <summary>Codes of <see cref="ErrorInfo"/> that any command may report.</summary>
public static class CoreErrors
{
    public const int NONE = 0;

    /// <summary>The value carries the exception that was caught.</summary>
    public const int UNEXPECTED_EXCEPTION = -1;
    public const int GENERIC_INTERRUPTION = -2;
    public const int GENERIC_DISCONNECTED = -3;
}

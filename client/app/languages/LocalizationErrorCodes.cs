namespace zyv.core;

/// <summary>Codes of <see cref="ErrorInfo"/> about the texts of a language.</summary>
public static class LocalizationErrorCodes
{
    public const int LOCALE_NOT_SUPPORTED_BY_SERVER = 2700200;
}

namespace zyv.core;

/// <summary>Keeps the texts of the current language on the device, release by release.</summary>
public interface ILocaleRepository
{
    void Write(Dictionary<string, LocalizationRelease> releases);

    void Write(Dictionary<string, LocalizationRelease> releases, out ErrorInfo error);

    /// <summary>By release: what the server compares to send only what changed.</summary>
    Dictionary<string, string> GetChecksums();

    /// <inheritdoc cref="GetChecksums()"/>
    Dictionary<string, string> GetChecksums(out ErrorInfo error);

    void Clear();
}

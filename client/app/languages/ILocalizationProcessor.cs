namespace zyv.core;

/// <summary>Looks at new texts before they are stored, and may change them.</summary>
public interface ILocalizationProcessor
{
    void Process(Dictionary<string, LocalizationRelease> releases);
}

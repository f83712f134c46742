using Stage;

namespace lib.ravirorade.src.localization;

/// <summary>Sits beside a label that shows a text by key, and may choose another key for it.</summary>
public abstract class AbstractLocalizationSubstitutor : Component
{
    public abstract string Substitute(string key);
}

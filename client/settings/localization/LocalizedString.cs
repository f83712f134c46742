using System.Diagnostics.CodeAnalysis;
using Vesk.utils;
using Vesk.utils.localization;

namespace zyv.core;

/// <summary>
/// A text by key, for views that poll its version. It is looked up again only when the player's language or its texts have
/// changed, and counts as changed only when it then reads otherwise.
/// </summary>
public sealed class LocalizedString : VersionedModel
{
    private object?[]? args;
    private ILocalizer? cachedLocalizer;
    private ulong cachedDisplay;

    public LocalizedString()
    {
    }

    public LocalizedString(string? key, params object?[]? args) => Set(key, args);

    public string? Key { get; private set; }

    public string? DisplayText
    {
        get
        {
            Refresh();
            return field;
        }
        private set;
    }

    public override ulong Version
    {
        get
        {
            Refresh();
            return base.Version;
        }
    }

    public static bool IsNullOrEmpty([NotNullWhen(false)] LocalizedString? text) => string.IsNullOrEmpty(text?.Key);

    [return: NotNullIfNotNull(nameof(key))]
    public static implicit operator LocalizedString?(string? key) => key is null ? null : new LocalizedString(key);

    [return: NotNullIfNotNull(nameof(text))]
    public static implicit operator LocalizedString?(LocalizableText? text) => text is null ? null : new LocalizedString(text.ID);

    public static implicit operator string?(LocalizedString? text) => text?.DisplayText;

    public void Set(string? key, params object?[]? newArgs)
    {
        if (key == Key && newArgs is null or [])
            return;
        Key = key;
        args = newArgs;
        cachedDisplay = 0;
    }

    public void Set(string? key)
    {
        if (key != Key)
            Set(key, null);
    }

    public void Set(LocalizableText? text)
    {
        if (text is null)
            Clear();
        else
            Set(text.ID.Trim('$'));
    }

    public void Clear()
    {
        Key = null;
        args = null;
        cachedDisplay = 0;
    }

    public override string ToString() => DisplayText ?? "";

    private void Refresh()
    {
        var localizer = L.Localizer;
        var current = localizer.Version;
        if (cachedDisplay == current && cachedLocalizer == localizer)
            return;
        (cachedLocalizer, cachedDisplay) = (localizer, current);
        var text = L.LT(Key, args ?? []);
        if (text == DisplayText)
            return;
        DisplayText = text;
        markDirty();
    }
}

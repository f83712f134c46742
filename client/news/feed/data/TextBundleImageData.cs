using localization;
using zyv.core.data;

namespace zyv.core.duzaRozuv;

/// <summary>A picture that is either among the game's own or comes from the feed's picture server.</summary>
public sealed class TextBundleImageData(string? imageToken, string? imageLocalizedText) : VersionedDataComponent
{
    public TextBundleImageData(TextBundle bundle) : this(bundle.Token, bundle.Text)
    {
    }

    /// <summary>Part of the name of one of the game's own pictures.</summary>
    public string ImageToken
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            markDirty();
        }
    } = imageToken ?? "";

    /// <summary>The file on the picture server, in the player's language. It may lie in folders.</summary>
    public string ImageLocalizedText
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            markDirty();
        }
    } = imageLocalizedText ?? "";

    public override string ToString() => $"TextBundleImageData - {ImageToken}: {ImageLocalizedText}";
}

using Vesk.utils.localization;
using zyv.core.data;
using zyv.core.duzaRozuv.data;

namespace zyv.core.duzaRozuv.messages;

/// <summary>Writes what a tile says below its title. One that says nothing there borrows the words of its page.</summary>
public sealed class DuzaRozuvDescriptionRenderer : TileTextRenderer<BasicDescription>
{
    protected override string Words => (Texts.FirstOrDefault(static text => !string.IsNullOrEmpty(text)) ?? "")
        .Replace("<p>", "", StringComparison.Ordinal).Replace("</p>", "", StringComparison.Ordinal);

    private IEnumerable<string?> Texts
    {
        get
        {
            yield return L.LT(Model.DescriptionKey);
            yield return Model.Description;
            yield return L.LT(Data?.TryGetOne<ZoreDeroTileNewsSubpageData>()?.subpageDescription.DisplayText);
        }
    }
}

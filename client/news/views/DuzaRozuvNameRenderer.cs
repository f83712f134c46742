using Vesk.utils.localization;
using zyv.core.data;

namespace zyv.core.duzaRozuv.messages;

/// <summary>Writes a tile's title, which may be one of the game's own texts.</summary>
public sealed class DuzaRozuvNameRenderer : TileTextRenderer<BasicName>
{
    protected override string? Words => L.LT(Model.Name);
}

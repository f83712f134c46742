using System.Text.Json;
using Vesk.json;

namespace zyv.core.duzaRozuv.messages;

/// <summary>Reads the tiles of a feed one by one, so that a wrong value costs its own tile and not all news. In its place stands null.</summary>
[ZyvTypeAnalyzer]
public sealed class TileListAnalyzer() : ZyvTypeAnalyzer(typeof(List<ZoreDeroTile>))
{
    public override bool Analyze(ZyvModelAnalyzer analyzer, MorePeekableStream tokens, Type targetType, out object? result)
    {
        result = null;
        if (tokens.Peek().Kind != JsonTokenType.StartArray)
            return false;

        List<ZoreDeroTile?> tiles = [];
        tokens.Pop();
        while (tokens.Peek().Kind != JsonTokenType.EndArray)
            tiles.Add(tokens.ReadOrSkip<ZoreDeroTile>());
        tokens.Pop();
        result = tiles;
        return true;
    }
}

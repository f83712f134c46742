/*
 * Fills a row of the rankings: Build takes the pieces of a ready-made row and hands them to the
 * fields that the base class writes to, and the override adds the portrait and the highlight
 * object.
 */
using ravirorade.utils;
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Menus;
using vorn.src.leaderboards;

namespace Tricks.Older;

/// <summary>A row of the older rankings.</summary>
internal sealed class RankItem : LeaderboardEntry
{
    [Authored] private Image portrait = null!;
    [Authored] private SceneObject highlighted = null!;

    public static RankItem Build()
    {
        var row = RankRow.InList(out var pieces, out var highlight);
        var item = new RankItem { highlightColor = Palette.Ink, highlighted = highlight, portrait = pieces.Portrait, Rank = pieces.Rank, Name = pieces.Name, Elo = pieces.Score };
        // Joins the item to the row's object, which callers then reach through the item's
        // gameObject.
        row.Add(item);
        return item;
    }

    public override void SetUpLeaderBoardEntry(int rank, string? name, double score, bool highlight)
    {
        base.SetUpLeaderBoardEntry(rank, name, score, highlight);
        highlighted.IsActive = highlight;
        // The portrait is looked up by the sanitized name; a null result becomes an empty string.
        portrait.Sprite = Portraits.Small(SanitizedTextUtils.SanitizedUsername(name) ?? "");
    }
}

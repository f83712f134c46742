/*
 * Writes one place of the rankings into three labels; the dialogs copy a template for each row and
 * fill the copy once.
 */
using Stage;
using Stage.UI;

namespace vorn.src.leaderboards;

/// <summary>A row of the rankings.</summary>
public class LeaderboardEntry : Component
{
    [Authored] protected internal Label Rank = null!;
    /// <summary>
    /// Hides the inherited member of the same name, which a reference typed as the base class still
    /// reaches.
    /// </summary>
    [Authored] protected internal new Label Name = null!;
    [Authored] protected internal Label Elo = null!;

    /// <summary>Of the words in the player's own row.</summary>
    [Authored] protected internal Colour highlightColor = Colour.White;

    public virtual void SetUpLeaderBoardEntry(int rank, string? name, double score, bool highlight)
    {
        // Names may hold markup, which must appear as plain text.
        Name.IsRaw = true;
        (Rank.Text, Name.Text, Elo.Text) = ($"{rank}", name ?? "", $"{score}");
        // The colour is never set back, so a row that is filled again would stay highlighted.
        if (highlight)
            Rank.Colour = Name.Colour = Elo.Colour = highlightColor;
    }
}

using ravirorade.data;
using Stage;
using Stage.UI;
using zyv.core.data;

namespace ravirorade.menus;

/// <summary>Writes a player's place and points into a row, and marks the row of whoever sits here.</summary>
public class LeaderboardRankRenderer : Subscriber<LeaderboardScoreData>
{
    [Authored] internal Label rank = null!;
    [Authored] internal Label score = null!;
    [Authored] internal SceneObject highlight = null!;

    protected override void modelChanged()
    {
        (rank.Text, score.Text) = ($"{Model.Rank}", $"{Model.Points:N0}");
        highlight.IsActive = Model.IsLocalPlayer;
    }
}

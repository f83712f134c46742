/*
 * Matches the selected challenge's victory score against the points of the known game lengths and
 * writes the localized name to a label.
 */
using Stage;
using Stage.UI;
using tricks.vesk;
using tricks.vesk.enums;
using Vesk;
using Vesk.utils.localization;
using zyv.core.data;

namespace tricks.menus.challenges;

/// <summary>Names the length of the chosen challenge. Only three numbers of points have a name.</summary>
public sealed class TricksGameLengthRenderer : VersionedSubscriber<SelectedData<MatchInitData>>
{
    [Authored] public Label gameLength = null!;

    protected override void dirtyUpdate()
    {
        // No selection, or a set-up of another type, leaves the label's text unchanged.
        if (Model.Selected is TricksMatchInitData challenge)
            gameLength.Text = L.LT("singleplayer.length.label", L.LT(KeyOf(challenge.victoryScore)));
    }

    /// <summary>
    /// Only an exact match counts, so a score between two lengths gives an empty key.
    /// </summary>
    private static string KeyOf(int points) =>
        points == TricksGameLength.Short.PointsForGameLength() ? "singleplayer.length.short"
        : points == TricksGameLength.Normal.PointsForGameLength() ? "singleplayer.length.normal"
        : points == TricksGameLength.Long.PointsForGameLength() ? "singleplayer.length.long"
        : "";
}

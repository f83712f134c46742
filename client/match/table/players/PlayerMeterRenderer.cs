using System.Globalization;
using Stage;
using Stage.UI;

namespace tricks.match;

/// <summary>Writes the points that the player has in this game.</summary>
public sealed class PlayerMeterRenderer : PlayerObserver
{
    [Authored]
    public Label pointsText = null!;

    public override void DirtyUpdate()
    {
        if (Player is { } player)
            pointsText.Text = player.Points.ToString(CultureInfo.InvariantCulture);
    }
}

using Stage;
using Stage.UI;

namespace tricks.match;

/// <summary>Writes the player's name. People choose theirs, so the label should be raw.</summary>
public sealed class PlayerRenderer : PlayerObserver
{
    [Authored]
    public Label playerNameText = null!;

    public override void DirtyUpdate()
    {
        if (Player is { } player)
            playerNameText.Text = player.Name;
    }
}

using ravirorade.data;
using Stage.UI;
using zyv.core.data;

namespace ravirorade.menus;

/// <summary>Beside a label: writes when somebody last played in a game.</summary>
public sealed class ActiveGameLastTurnTimeRenderer : VersionedSubscriber<ReconnectableGameData>
{
    protected override void dirtyUpdate() => Get<Label>()!.Text = $"{Model.LastMove.AsLocalTime:g}";
}

using ravirorade.data;
using Stage.UI;
using zyv.core.data;

namespace ravirorade.menus;

/// <summary>Beside a label: writes who sits in a seat of a lobby game. Strangers choose these names, so they are never markup.</summary>
public sealed class PendingGamePlayerNameRenderer : VersionedSubscriber<PendingGamePlayerAccountData>
{
    protected override void start() => Show("");

    protected override void dirtyUpdate() => Show(Model.PlayerName ?? "");

    private void Show(string playerName)
    {
        var label = Get<Label>()!;
        (label.IsRaw, label.Text) = (true, playerName);
    }
}

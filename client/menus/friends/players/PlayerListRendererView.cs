using Stage;
using Stage.UI;

namespace ravirorade.menus;

/// <summary>One name of a <see cref="PlayerListRenderer"/>. Strangers choose these names, so they are never markup.</summary>
public sealed class PlayerListRendererView : Component
{
    [Authored] internal Label label = null!;
    [Authored] internal SceneObject? divider;

    public void Init(PlayerListData data)
    {
        (label.IsRaw, label.Text) = (true, data.playerName);
        divider.OrNone()?.IsActive = data.showDivider;
    }
}

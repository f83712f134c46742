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
        (label.IsRaw, label.Text) = data.style is null ? (true, data.playerName) : (false, $"<style={data.style}>{Markup.Escape(data.playerName)}</style>");
        divider.OrNone()?.IsActive = data.showDivider;
    }
}

using Stage;
using Tricks.Skins;

namespace Tricks.Menus;

/// <summary>Buttons that lead to an online service, while "game.cfg" names none there.</summary>
internal static class Doors
{
    public static SceneObject ClosedUnless(this SceneObject button, bool hasService) => hasService ? button : button.Closed();

    /// <summary>It looks disabled, and says why to whoever comes near. But it isn't: a press opens a message with the same words.</summary>
    public static SceneObject Closed(this SceneObject button)
    {
        button.Its(out Skin skin);
        skin.Insist(Mood.Disabled, holds: true);
        return button.Explained("network.noservices");
    }
}

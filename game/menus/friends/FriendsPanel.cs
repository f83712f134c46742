using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;

namespace Tricks.Menus;

/// <summary>The panel of a friends list. Below the list is the way to more friends, and what others need to find the player.</summary>
internal static class FriendsPanel
{
    private const float Height = 656;
    private const float FooterHeight = 94;

    public static SceneObject Build(float width, Button close, SceneObject list, float listWidth, Button add, SceneObject ownName) =>
        Panels.Titled("friends.title", close).Localized().Sized(width, Height).With(
            list.At(Place.TopLeft(24, 94, listWidth, Height - 94 - FooterHeight)),
            new SceneObject("Rule") { Place.BottomLeft(32, FooterHeight, listWidth - 26, 2), Parts.Coat(PanelLook.Plain(Palette.BrassDark.At(0.6f))) },
            Buttons.Plain("friends.add", add, icon: "add-friend").Localized().At(Place.BottomLeft(38, 28, 240, 46)),
            ownName.At(Place.BottomLeft(listWidth - 292, 26, 284, 50)));

    /// <summary>The name is on a line of its own, since nobody could be found by a shortened one.</summary>
    public static SceneObject OwnName(out Label name) => new("Lines")
    {
        Place.Fill(), Texts.Line("friends.ownname.caption", Letters.Note, Alignment.Right).Localized().At(Place.AlongTop(22)),
        Texts.Name("", Letters.Text(16, FontWeight.SemiBold), Alignment.Right).Its(out name).At(Place.AlongBottom(24)),
    };
}

using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;

namespace Tricks.Menus;

/// <summary>A player's face and name, what there is to know, and buttons at the end. Whoever builds it fills it in.</summary>
internal static class PlayerRow
{
    private const float Height = 58;
    private const float FaceSize = 46;
    private const float ButtonSize = 40;

    /// <param name="presence">A sign on the rim of the face.</param>
    /// <param name="notes">Below the name; those that don't apply are inactive.</param>
    /// <param name="roomForButtons">At the end, where they lie over each other.</param>
    public static SceneObject Build(
        Selectable control, out Image face, out Label name, SceneObject? presence, SceneObject[] notes, float roomForButtons, params SceneObject[] buttons)
    {
        face = new Image { BlocksRays = false };
        var portrait = new SceneObject("Face") { Place.Left(12, 0, FaceSize, FaceSize), face };
        if (presence is not null)
            portrait.Add(presence.At(Place.BottomRight(-1, 0, 14, 14)));
        var words = new SceneObject("Words")
        {
            Place.Fill(72, 0, roomForButtons, 2), new VerticalLayout { Alignment = Alignment.Left }, Texts.Name("", Letters.Name).Its(out name), notes,
        };
        return Lists.Row(control, [portrait, words, .. buttons]).Sized(540, Height);
    }

    public static SceneObject Note(string key) => Texts.Line(key, Letters.Note).Localized();

    public static float RoomFor(int roundButtons) => roundButtons * ButtonSize + 30;

    public static SceneObject AtTheEnd(params SceneObject[] roundButtons) =>
        AtTheEnd(RoomFor(roundButtons.Length), Array.ConvertAll(roundButtons, static button => button.Sized(ButtonSize, ButtonSize)));

    public static SceneObject AtTheEnd(float room, params SceneObject[] buttons) => new("Answers")
    {
        Place.AlongRight(room), new HorizontalLayout { Padding = new Border { Right = 12, Bottom = 2 }, Spacing = 8, Alignment = Alignment.Right }, buttons,
    };
}

/*
 * Helpers from which the gallery's pages are put together: pages, titled cases, headings, notes
 * and a way to hold a control in a mood. A page contains cases or loose pieces, and the list of
 * states supplies the moods that Posing applies.
 */
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;

namespace Tricks.Gallery;

/// <summary>What the pages of the gallery share.</summary>
internal static class Exhibits
{
    /// <summary>
    /// A null mood means at rest, which Posing leaves untouched.
    /// </summary>
    public static readonly (string Name, Mood? Mood)[] States =
        [("At rest", null), ("Hovered", Mood.Hovered), ("Pressed", Mood.Pressed), ("Focus", Mood.Focused), ("Disabled", Mood.Disabled)];

    /// <summary>
    /// Inactive from the start, so a page stays hidden until its tab turns it on.
    /// </summary>
    public static SceneObject Page(string name, params SceneObject[] content) => new(name, active: false) { Place.Fill(), content };

    public static SceneObject Case(string title, float x, float y, float width, float height, params SceneObject[] content) =>
        new(title) { Place.TopLeft(x, y, width, height), new Panel(Surfaces.Panel), Title(title, 34, 22), content };

    public static SceneObject Title(string text, float x, float y) => Texts.Line(text, Letters.Display(26)).At(x, y);

    public static SceneObject TitleOnTable(string text, float x, float y) => Texts.Line(text, Letters.Display(26).In(Palette.Porcelain)).At(x, y);

    /// <summary>Level with a control whose middle is at <paramref name="y"/>.</summary>
    public static SceneObject Note(string text, float x, float y, float width = 130, Alignment alignment = Alignment.Left) =>
        Texts.Line(text, Letters.Note, alignment).At(Place.TopLeft(x, y - 12, width, 24));

    /// <summary>
    /// Half the height of 24 is taken off: a middle at 100 gives a top edge at 88.
    /// </summary>
    public static SceneObject NoteOnTable(string text, float x, float y, float width = 130, Alignment alignment = Alignment.Left) =>
        Texts.Line(text, Letters.Note.In(Palette.QuietOnLacquer), alignment).At(Place.TopLeft(x, y - 12, width, 24));

    /// <summary>Holds a control in a mood, as if a player did. A disabled one is really so.</summary>
    public static SceneObject Posing(this SceneObject piece, Mood? mood)
    {
        // Being disabled is a property of the control, while other moods are forced on its skin.
        // The piece itself must therefore carry a Selectable or a Skin, depending on the mood.
        if (mood == Mood.Disabled)
            piece.Get<Selectable>()!.Interactable = false;
        else if (mood is { } held)
            piece.Get<Skin>()!.Insist(held, true);
        return piece;
    }
}

/*
 * Builds a titled frame around an empty place, which BundledMOTDRenderer receives as the container
 * for its content.
 */
using Stage;
using Stage.UI;
using Tricks.Menus;
using Tricks.Prompts;
using Tricks.Skins;
using vorn.src.menus;

namespace Tricks.Older;

/// <summary>A frame for whatever panel was published after the game.</summary>
internal static class PublishedPanelScreen
{
    public static SceneObject Build()
    {
        var published = new BundledMOTDRenderer();
        var close = published.GoingBack();
        var place = new SceneObject("Panel") { Place.Fill(34, 100, 34, 40) };
        published.container = place.transform;
        var nothing = EmptyList.Build("KeysSwan", "older.published.none");
        // The watcher sits on the place itself, but the note lies beside it in the panel, so the
        // note is not among the contents of the place.
        place.Add(new NoteWhenEmpty { Note = nothing });
        var panel = Panels.Titled("older.published", close).Localized().Sized(620, 660).With(nothing, place);
        return Frames.Panel(panel, back: close).For(published);
    }
}

using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Motion;
using Tricks.Prompts;
using Tricks.Skins;
using zyv.core.ui.prompt.prompts;

[assembly: RunAtStart(typeof(SaveIconTemplate), nameof(SaveIconTemplate.Register))]

namespace Tricks.Prompts;

/// <summary>
/// A small, still sign in a corner while a game is saved. That happens at every choice and mostly takes a frame or two, so the
/// sign lets a moment pass before it fades in: a quick save neither blinks nor costs a picture.
/// </summary>
internal static class SaveIconTemplate
{
    public static void Register() => Templates.For<FlavoredSpinner>(
        static () => Frames.Notice(Marks.Icon("save", 26, Palette.QuietOnLacquer).At(Place.BottomRight(20, 20, 26, 26)), Motions.LateNotice),
        PromptFlavors.SaveIcon);
}

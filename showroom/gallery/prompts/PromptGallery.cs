/*
 * Sets up a small scene in which each button opens another kind of prompt. Register runs at the
 * start and ties SampleMenu to its look, which must be done before the prompt is shown. Build then
 * supplies the room and the prompters, and the Opener among them shows the menu as soon as the
 * scene has started. From there the buttons run commands or open SampleDialog.
 */
using marro;
using Stage;
using Stage.UI;
using Tricks.Gallery;
using Tricks.Look;
using Tricks.Prompts;
using Tricks.Rooms;
using Tricks.Skins;
using zyv.core.commands;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.prompts;

[assembly: RunAtStart(typeof(PromptGallery), nameof(PromptGallery.Register))]

namespace Tricks.Gallery;

/// <summary>All four frames of a prompt: a menu whose buttons open a panel, a message, a curtain and a notice.</summary>
internal static class PromptGallery
{
    public static SceneObject[] Build() => [new SceneObject("Room") { Design.Canvas(), Room.Menu() }, Prompters.OfScene().With(new Opener()), Explanations.OfScene()];

    public static void Register() => Templates.For<SampleMenu>(static () => Frames.Menu(Room.Frame(
        new SceneObject("Name") { Place.TopLeft(66, 50, 360, 186), Parts.Picture("wordmark") },
        Buttons.Brass("A panel", new Button().Calls(SampleDialog.Show)).InRow(0),
        Buttons.Plain("A message", new Button().Calls(OpenMessage)).InRow(1),
        Buttons.Plain("A curtain", new Button().Calls(static () => SpinFor(1.5f, PromptFlavors.GameStart))).InRow(2),
        Buttons.Plain("A slow save", new Button().Calls(static () => SpinFor(3, PromptFlavors.SaveIcon))).InRow(3))));

    /// <summary>
    /// Rows are 75 apart and buttons 56 high, which leaves 19 between them; row 3 starts at 525.
    /// </summary>
    private static SceneObject InRow(this SceneObject button, int row) => button.Sized(292, 56).At(66, 300 + 75 * row);

    private static void OpenMessage() =>
        CommandUtil.Execute(new ShowMessage("internet.not.reachable"));

    /// <summary>
    /// No work is done behind the spinner: the wait is there only to keep it in view for the given
    /// seconds.
    /// </summary>
    private static void SpinFor(float seconds, string flavor) =>
        CommandUtil.Execute(new zyv.core.commands.Wait(seconds).WhileRidingDirty(new FlavoredSpinner(flavor)));

    /// <summary>Makes way for every other prompt of its scope.</summary>
    public sealed class SampleMenu : DismissablePrompt, IYieldablePrompt
    {
        bool IYieldablePrompt.DismissOnYield => true;

        /// <summary>
        /// True for another SampleMenu alone. A prompt of any other type, or null, leaves this one
        /// where it is.
        /// </summary>
        bool IYieldablePrompt.YieldsTo(IPrompt? otherPrompt) => otherPrompt is SampleMenu;
    }

    private sealed class Opener : Component, IOnStarted
    {
        public void OnStarted() => CommandUtil.Execute(new DisplayGenericPrompt(ModalScopes.Find().Menus, new SampleMenu()));
    }
}

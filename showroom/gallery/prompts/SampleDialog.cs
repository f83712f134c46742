/*
 * Shows a settings panel with a guest list that really works, while the other controls only hold
 * their values. Register ties the prompt to its look at the start, and Show opens it in the
 * settings scope. The template makes the behaviours and the controls they share first, then lays
 * them out in two columns. GuestList fills its list by copying one hidden row, and empties it once
 * the question about sending is answered with yes.
 */
using System.Collections;
using marro;
using Stage;
using Stage.UI;
using Tricks.Gallery;
using Tricks.Look;
using Tricks.Prompts;
using Tricks.Skins;
using zyv.core.commands;
using zyv.core.data;
using zyv.core.ui.prompt.behaviours;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.prompts;

[assembly: RunAtStart(typeof(SampleDialog), nameof(SampleDialog.Register))]

namespace Tricks.Gallery;

/// <summary>A panel with every kind of control that keys have to get past, put together as a screen of the game would be.</summary>
internal sealed class SampleDialog : DismissablePrompt
{
    private const float Left = 42;
    private const float Right = 502;
    /// <summary>
    /// Both columns have this width, and the sums fill the panel's 944: a margin of 42, a column to
    /// 442, a gap of 60, a column from 502 to 902, and 42 again. Change one of the three constants
    /// and the others, or the panel, must follow.
    /// </summary>
    private const float Column = 400;

    public static void Show() => CommandUtil.Execute(new DisplayGenericPrompt(ModalScopes.Find().Settings, new SampleDialog()));

    public static void Register() => Templates.For<SampleDialog>(static () =>
    {
        var (closing, guests, music) = (new DismissablePromptBehaviour(), new GuestList(), new Slider { Value = 0.5f });
        var close = closing.Dismissing();
        // Submitting the field does the same as the round button, so a guest can be added without
        // leaving the keys.
        guests.NewName.onSubmit.Call(guests, static guests => guests.Add());
        // The pattern row lies in the list with the real ones, so it has to be hidden, or a
        // nameless guest would show.
        guests.Row.IsActive = false;

        var panel = Panels.Titled("An evening of cards", close).At(Place.Centre(944, 624)).With(
            Texts.Heading("The table", "settings").Sized(Column).At(Left, 110),
            Setting("Music", 158, Sliders.WithNumber(music).Sized(280)),
            Setting("Length", 216, Steppers.Of(["Short", "Normal", "Long"]).Sized(280)),
            Setting("Trump", 278, DropDowns.Of(["Bells", "Keys", "Moons"]).Sized(280)),
            Setting("Watchword", 340, Fields.Secret("Only for guests").Sized(280)),
            Toggles.Row("Mute all sound").Sized(Column).At(Left, 402),
            Buttons.Plain("Send invitations", new Button().Calls(guests, static guests => guests.Send()), "mail").Sized(Column, 54).At(Left, 526),

            Texts.Heading("Guests", "friends").Sized(Column).At(Right, 110),
            Fields.OneLine("A name", guests.NewName).Named("Name").Sized(Column - 56).At(Right, 158),
            Buttons.Round("add", new Button().Calls(guests, static guests => guests.Add())).At(Right + Column - 42, 158),
            Lists.Scrolling(guests.Row).Sized(Column + 16, 292).At(Right - 8, 214),
            Buttons.Brass("Done", closing.Dismissing()).Sized(Column).At(Right, 526));
        // Neither behaviour is part of the panel, so both are put on the frame here. The cross
        // doubles as the frame's way back, while Done has a dismissing button of its own.
        return Frames.Panel(panel, first: music, back: close).With(closing, guests);
    });

    private static SceneObject Setting(string name, float y, SceneObject control) => new(name)
    {
        Place.TopLeft(Left, y, Column, 50), new HorizontalLayout { Alignment = Alignment.Left },
        Texts.Line(name, Letters.Label).With(LayoutElement.Flexible(width: 1)), control,
    };

    private sealed class GuestList : PromptBehaviour
    {
        private static readonly string[] Regulars = ["Mira", "Corvin"];

        private readonly List<SceneObject> rows = [];

        [Authored]
        public TextField NewName { get; init; } = new();

        /// <summary>The inactive one that the others are copies of.</summary>
        [Authored]
        public SceneObject Row { get; init; } = Lists.Row(new Toggle(), Texts.Name("", Letters.Name).At(Place.Fill(16, 0, 16, 0)));

        /// <summary>Without a name too, for those who have no keys.</summary>
        public void Add()
        {
            // The number comes from the rows now in the list: after the two regulars a nameless
            // guest is "Guest 3", and after the list was emptied "Guest 1". Names are not
            // compared, so the same one can stand there twice.
            Add(string.IsNullOrWhiteSpace(NewName.Text) ? $"Guest {rows.Count + 1}" : NewName.Text);
            NewName.Text = "";
        }

        public void Send() => StartRoutine(AskAndSend());

        protected override void initialize() => Array.ForEach(Regulars, Add);

        private void Add(string name)
        {
            // The copy goes beside the pattern, so the pattern must already lie in the list. It
            // starts out hidden like the pattern, and is shown only after its label has been set.
            var row = Row.Copy(Row.transform.Parent).Named(name).Its(out Label label);
            (label.Text, row.IsActive) = (name, true);
            rows.Add(row);
        }

        private IEnumerator AskAndSend()
        {
            var question = new ConfirmOrDenyPrompt(new DataComposition(
                new BasicName("Send the invitations?"), new BasicDescription("Everybody on the list gets one, and the list is emptied.")));
            CommandUtil.Execute(new zyv.core.commands.Wait(1.5f).WhileRidingDirty(new FlavoredSpinner(PromptFlavors.WaitingForServer)));
            // The routine goes on when the question has been answered; only then does its result
            // count.
            yield return new DisplayGenericPrompt(ModalScopes.Find().Modal, question);
            if (!question.Result)
                yield break;
            // Destroy first, then clear, since this list is what leads to the rows. The pattern is
            // not in it and stays for later copies.
            rows.ForEach(row => row.Destroy());
            rows.Clear();
        }
    }
}

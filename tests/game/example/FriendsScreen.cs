/*
 * Builds the panel for a prompt that carries a versioned list of friends. The registered factory
 * makes the screen with its field, button and rows, and initialize later ties the rows to the
 * prompt's list. From then on inviting and removing change only that list, and the rows follow it.
 * The labels in a row write their text anew when the data they are bound to has changed.
 */
using System.Collections;
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Prompts;
using Tricks.Skins;
using zyv.core.data;
using zyv.core.prefabs.prefabProvider;
using zyv.core.ui.prompt.behaviours;
using zyv.core.ui.prompt.prompts;

namespace Tests;

/// <summary>Asks nothing, and brings the list that its template shows.</summary>
internal sealed class FriendsPrompt(VersionedList<DataComposition> friends) : DismissablePrompt
{
    public VersionedList<DataComposition> Friends => friends;
}

/// <summary>Skins, data binding and a routine together: a panel with a list of friends, who can be invited and removed.</summary>
internal sealed class FriendsScreen : PromptBehaviour<FriendsPrompt>
{
    /// <summary>
    /// Turning a digit into '\0' drops it from the input, so typing "I2da" leaves "Ida".
    /// </summary>
    [Authored] private readonly TextField newName = new() { Validator = static (_, _, character) => char.IsDigit(character) ? '\0' : character };
    [Authored] private readonly Button invite = new();
    [Authored] private readonly ProviderInstantiator rows = new();

    public static DataComposition Friend(string name, int points = 0) => new(new BasicName(name), new Score(points));

    /// <summary>
    /// The factory makes new objects on each call, so two panels share no field, button or row
    /// template. The calls are given the screen as an argument, which lets their lambdas be static.
    /// </summary>
    public static void Register() => Templates.For<FriendsPrompt>(static () =>
    {
        var (screen, closing) = (new FriendsScreen(), new DismissablePromptBehaviour());
        var close = closing.Dismissing();
        screen.newName.onSubmit.Call(screen, static screen => screen.Invite());
        screen.invite.Calls(screen, static screen => screen.Invite());
        screen.rows.BasicPrefab = RowTemplate();

        var panel = Panels.Titled("Friends", close).At(Place.Centre(560, 560)).With(
            Lists.Scrolling().At(Place.Fill(32, 100, 32, 120)).Its(out ScrollView view),
            Fields.OneLine("Name", screen.newName).Named("Name").At(Place.BottomLeft(40, 48, 300, 44)),
            Buttons.Brass("Invite", screen.invite).At(Place.BottomRight(40, 44, 160, 54)));
        // The rows go into the content of the scroll view, not beside it, so that they move with
        // it.
        view.Content!.gameObject.Add(screen.rows);
        return Frames.Panel(panel, first: screen.newName, back: close).With(screen, closing);
    });

    /// <summary>
    /// The list belongs to the prompt, which the factory does not have; this is where the two meet.
    /// </summary>
    protected override void initialize() => rows.Model = Prompt.Friends;

    private static SubscriptionProvider RowTemplate()
    {
        // Made before the button, because the button's call needs it as its target, and added to
        // the row at the end.
        var row = new FriendRow();
        return Lists.Row(new Selectable(),
                Texts.Name("", Letters.Name).At(Place.Fill(16, 0, 160, 0)).With(new NameLabel()),
                Texts.Line("", Letters.Name, Alignment.Right).At(Place.AlongRight(80, x: 76)).With(new ScoreLabel()),
                Buttons.Round("trash", new Button().Calls(row, static row => row.Remove())).Named("Remove").At(Place.Right(12, 0, 42, 42)))
            .With(row).Add<SubscriptionProvider>();
    }

    private void Invite()
    {
        // Enter in the field comes here without passing the button, so the button's state is asked
        // for here as well. That keeps a second invitation from starting while one is under way. A
        // blank name does nothing and stays in the field.
        if (invite.Interactable && !string.IsNullOrWhiteSpace(newName.Text))
            StartRoutine(SendInvitation(newName.Text));
    }

    /// <summary>
    /// Empties the field and locks the button before the first wait, which is why the name comes as
    /// an argument. The friend joins the list a second later with 0 points, and then the button is
    /// free again.
    /// </summary>
    private IEnumerator SendInvitation(string name)
    {
        (invite.Interactable, newName.Text) = (false, "");
        yield return Wait.Seconds(1);
        Prompt.Friends.Add(Friend(name));
        invite.Interactable = true;
    }

    public sealed class Score(int points) : VersionedDataComponent
    {
        public int Points { get; private set; } = points;

        public void Win(int more)
        {
            Points += more;
            // Without this the score label would keep its old text, since it is written only in
            // dirtyUpdate.
            markDirty();
        }
    }

    private sealed class FriendRow : Subscriber
    {
        /// <summary>
        /// Takes the row's own data out of the prompt's list, found through the screen above it.
        /// The row itself is not touched here; it goes because the list has changed.
        /// </summary>
        public void Remove() => GetAbove<FriendsScreen>()!.Prompt.Friends.Remove(Data!);
    }

    private sealed class NameLabel : VersionedSubscriber<NameLookup>
    {
        protected override void dirtyUpdate() => Get<Label>()!.Text = Model.Name!;
    }

    private sealed class ScoreLabel : VersionedSubscriber<Score>
    {
        protected override void dirtyUpdate() => Get<Label>()!.Text = $"{Model.Points}";
    }
}

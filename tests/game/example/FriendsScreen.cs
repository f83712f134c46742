using System.Collections;
using Stage;
using Stage.Events;
using Stage.UI;
using Tricks.Look;
using Tricks.Prompts;
using Tricks.Skins;
using zyv.core.data;
using zyv.core.input.context;
using zyv.core.prefabs.prefabProvider;

namespace Tests;

/// <summary>Skins, data binding and a routine together: a panel with a list of friends, who can be invited and removed.</summary>
internal sealed class FriendsScreen(VersionedList<DataComposition> friends) : Component
{
    private readonly TextField newName = new() { Validator = static (_, _, character) => char.IsDigit(character) ? '\0' : character };
    private readonly Button invite = new();

    private VersionedList<DataComposition> Friends => friends;

    public static DataComposition Friend(string name, int points = 0) => new(new BasicName(name), new Score(points));

    public static SceneObject Build(VersionedList<DataComposition> friends)
    {
        var screen = new FriendsScreen(friends);
        screen.newName.onSubmit.Call(screen, static screen => screen.Invite());
        screen.invite.Calls(screen, static screen => screen.Invite());
        var dialog = new Dialog { Behind = new CanvasGroup(), First = screen.newName };

        var list = Lists.Scrolling().At(Place.Fill(32, 100, 32, 120)).Its(out ScrollView view);
        view.Content!.gameObject.Add(new ProviderInstantiator { BasicPrefab = RowTemplate(), Model = friends });

        return new SceneObject("Screen")
        {
            EventObject.Build(), Design.Canvas(), new CanvasRayCaster(), new CreateHeirarchicalInputContext(), screen, Ground.Build(),
            new SceneObject("Menu")
            {
                Place.Fill(), dialog.Behind,
                Buttons.OnTable("Friends", new Button().Calls(dialog, static dialog => dialog.Open())).At(40, 40),
            },
            Panels.Titled("Friends", close: new Button().Calls(dialog, static dialog => dialog.Close())).At(Place.Centre(560, 560))
                .With(
                    list,
                    Fields.OneLine("Name", screen.newName).Named("Name").At(Place.BottomLeft(40, 48, 300, 44)),
                    Buttons.Brass("Invite", screen.invite).At(Place.BottomRight(40, 44, 160, 54)))
                .ThatComesAndGoes().With(dialog),
        };
    }

    private static SubscriptionProvider RowTemplate()
    {
        var row = new FriendRow();
        return Lists.Row(new Selectable(),
                Texts.Name("", Letters.Name).At(Place.Fill(16, 0, 160, 0)).With(new NameLabel()),
                Texts.Line("", Letters.Name, Alignment.Right).At(Place.AlongRight(80, x: 76)).With(new ScoreLabel()),
                Buttons.Round("trash", new Button().Calls(row, static row => row.Remove())).Named("Remove").At(Place.Right(12, 0, 42, 42)))
            .With(row).Add<SubscriptionProvider>();
    }

    private void Invite()
    {
        if (invite.Interactable && !string.IsNullOrWhiteSpace(newName.Text))
            StartRoutine(SendInvitation(newName.Text));
    }

    private IEnumerator SendInvitation(string name)
    {
        (invite.Interactable, newName.Text) = (false, "");
        yield return Wait.Seconds(1);
        friends.Add(Friend(name));
        invite.Interactable = true;
    }

    public sealed class Score(int points) : VersionedDataComponent
    {
        public int Points { get; private set; } = points;

        public void Win(int more)
        {
            Points += more;
            markDirty();
        }
    }

    private sealed class FriendRow : Subscriber
    {
        public void Remove() => GetAbove<FriendsScreen>()!.Friends.Remove(Data!);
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

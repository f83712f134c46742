using ravirorade.data;
using ravirorade.menus.prompts;
using ravirorade.menus.prompts.behaviours;
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Menus;
using Tricks.Prompts;
using Tricks.Rooms;
using Tricks.Skins;
using Vesk.utils.localization;
using zyv.core.data;

[assembly: RunAtStart(typeof(WaitingRoomTemplate), nameof(WaitingRoomTemplate.Register))]

namespace Tricks.Menus;

/// <summary>The room of one game: its players before the clock, and a panel with what was set for it, the chat, and the way in or out.</summary>
internal static class WaitingRoomTemplate
{
    private const float Margin = 40;

    public static void Register() => Templates.For<WaitingForPlayersPrompt>(static () =>
    {
        var (room, settings) = (new WaitingForPlayersPromptBehaviour(), new WaitingForPlayersMatchSettingsPromptBehaviour());
        room.backButton = new Button().Calls(room, static room => room.Event_Back());
        room.joinButton = new Button().Calls(room, static room => room.Event_JoinGame());
        room.leaveButton = new Button().Calls(room, static room => room.Event_LeaveGame());
        room.startEarlyButton = new Button().Calls(room, static room => room.Event_StartEarly());
        SceneObject[] seats = [LobbySeat.Build(0), LobbySeat.Build(1)];
        room.playerSlots = [.. seats.Select(static seat => seat.Get<SubscriptionProvider>()!)];

        var title = Room.Title("", room.backButton).Its(out Label words);
        words.IsRaw = true;
        var content = Layout(seats, title.With(new SubscriberNameRenderer { text = words }), Panel(room, settings));
        return Frames.Menu(content, first: room.joinButton, room.backButton).With(new SubscriptionProvider(), room, settings).With(SettingsButton.InMenu());
    });

    /// <summary>The players before the clock. All else stands in front of them.</summary>
    public static SceneObject Layout(SceneObject[] seats, params SceneObject[] inFront) => new("Waiting room")
    {
        Place.Fill(), Room.Beside(TowerClock.Build(scale: 0.7f), Room.RailAboveSeats), Room.Frame(seats), Room.Frame(inFront),
    };

    private static SceneObject Panel(WaitingForPlayersPromptBehaviour room, WaitingForPlayersMatchSettingsPromptBehaviour settings)
    {
        settings.hasPassword = Setting("lock", "waitingforplayers.password", Texts.Line("button.yes", Letters.Body.In(Palette.QuietInk), Alignment.Right).Localized());
        return new SceneObject("Panel")
        {
            Room.PanelPlace(), new Panel(Surfaces.Panel),
            new SceneObject("Sections")
            {
                Place.Fill(Margin, 34, Margin, 122), new VerticalLayout { Spacing = 4 },
                Texts.Heading("waitingforplayers.settings", "settings").Localized(),
                Setting("trophy", "configuregame.option.gamelength", GameLength.Build(Letters.Body.In(Palette.QuietInk), Alignment.Right)),
                settings.hasPassword,
                ChatPanel.Build("waitingforplayers.chat").With(new LayoutElement { FlexibleHeight = 1 }),
            },
            Buttons.Brass("playonline.join", room.joinButton).Localized().At(Place.AlongBottom(60, y: 40, left: Margin, right: Margin)),
            Buttons.Danger("waitingforplayers.leave", room.leaveButton, icon: "leave").Localized().At(Place.BottomLeft(Margin, 40, 190, 60)),
            new SceneObject("Note")
            {
                Place.BottomRight(Margin, 36, 262, 68), new Label("", Letters.Text(15).In(Palette.QuietInk), Alignment.Left) { BlocksRays = false }, new WaitingNote(),
            },
            UnusedInCasualGamesForTwo(room, settings),
        };
    }

    /// <summary>They are full before they could start early, know no time limit, and the computer takes no seat.</summary>
    private static SceneObject UnusedInCasualGamesForTwo(WaitingForPlayersPromptBehaviour room, WaitingForPlayersMatchSettingsPromptBehaviour settings) =>
        new("Unused", active: false)
        {
            Place.Fill(), Buttons.Plain("waitingforplayers.start", room.startEarlyButton).Localized(),
            Texts.Line("", Letters.Body).Its(out settings.timersText), Texts.Line("", Letters.Body).Its(out settings.aiDifficultyText),
        };

    private static SceneObject Setting(string icon, string key, SceneObject value) => new(key)
    {
        new RectangleTransform(), LayoutElement.Fixed(height: 42),
        Marks.Icon(icon, 22, Palette.BrassDark).At(Place.Left(4, 0, 22, 22)),
        Texts.Line(key, Letters.Label).Localized().At(Place.Fill(40, 0, 200, 0)),
        value.At(Place.AlongRight(220)),
    };

    /// <summary>For those who have a seat.</summary>
    private sealed class WaitingNote : VersionedSubscriber<PendingGameData>
    {
        protected override void dirtyUpdate() =>
            Get<Label>()!.Text = Model.AlreadyInGame ? L.LT(Model.IsFull ? "waitingforplayers.full" : "waitingforplayers.note")! : "";
    }
}

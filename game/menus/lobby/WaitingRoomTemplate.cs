/*
 * Registers at start-up the factory that builds the waiting room for WaitingForPlayersPrompt. The
 * factory makes three behaviours and the buttons that call them, then has Panels and its helpers
 * build the right-hand side. Those helpers also set fields on the behaviours as they go, so the
 * behaviours are attached to the root only after the content exists. The title and WaitingNote are
 * not written by the factory: they get their words from subscribed data.
 */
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

/// <summary>The room of one game: its players before the clock, a panel with what was set for it and the way in or out, and the chat.</summary>
internal static class WaitingRoomTemplate
{
    /// <summary>
    /// Side margin inside both the game panel and the chat panel, which keeps their contents in
    /// line.
    /// </summary>
    private const float Margin = 40;

    public static void Register() => Templates.For<WaitingForPlayersPrompt>(static () =>
    {
        // Made before everything else because the buttons call them and the panel helpers write
        // into them.
        var (room, settings, other) = (new WaitingForPlayersPromptBehaviour(), new WaitingForPlayersMatchSettingsPromptBehaviour(), new OtherHostPromptBehaviour());
        room.backButton = new Button().Calls(room, static room => room.Event_Back());
        room.joinButton = new Button().Calls(room, static room => room.Event_JoinGame());
        room.leaveButton = new Button().Calls(room, static room => room.Event_LeaveGame());
        room.startEarlyButton = new Button().Calls(room, static room => room.Event_StartEarly());
        // Two seats, numbered from 0; their order here is also the order of playerSlots.
        SceneObject[] seats = [LobbySeat.Build(0), LobbySeat.Build(1)];
        // Each seat's root must itself carry a SubscriptionProvider. The `!` only quiets the
        // compiler, so a seat without one would not be noticed here.
        room.playerSlots = [.. seats.Select(static seat => seat.Get<SubscriptionProvider>()!)];

        // The key is empty and the title isn't localized, since its words are a name that
        // SubscriberNameRenderer puts into this label at run time.
        var title = Room.Title("", room.backButton).Its(out Label words);
        words.IsRaw = true;
        // Panels does more than lay out: it sets hasPassword, otherHostText, offer, timersText and
        // aiDifficultyText. Leave it out and the behaviours would be attached with those fields
        // unset.
        var content = Layout(seats, title.With(new SubscriberNameRenderer { text = words }), Panels(room, settings, other));
        return Frames.Menu(content, first: room.joinButton, room.backButton).With(new SubscriptionProvider(), room, settings, other).With(SettingsButton.InMenu());
    });

    /// <summary>The players before the clock. All else stands in front of them.</summary>
    public static SceneObject Layout(SceneObject[] seats, params SceneObject[] inFront) => new("Waiting room")
    {
        Place.Fill(), Room.Beside(TowerClock.Build(scale: 0.7f), Room.RailAboveSeats), Room.Frame(seats), Room.Frame(inFront),
    };

    /// <summary>The chat has a panel of its own: it is no part of this game, and all who are online read it.</summary>
    private static SceneObject Panels(WaitingForPlayersPromptBehaviour room, WaitingForPlayersMatchSettingsPromptBehaviour settings, OtherHostPromptBehaviour other) =>
        new("Panels")
        {
            Room.PanelPlace(), new VerticalLayout { Spacing = 16 },
            AboutGame(room, settings, other),
            new SceneObject("Everybody")
            {
                new Panel(Surfaces.Panel), new LayoutElement { FlexibleHeight = 1 },
                ChatPanel.Build("waitingforplayers.chat", "waitingforplayers.chat.hint").At(Place.Fill(Margin, 26, Margin, 30)),
            },
            UnusedInCasualGamesForTwo(room, settings),
        };

    /// <summary>
    /// Rows in a vertical layout, each with a fixed height: 42 for a setting, 72 for a strip of
    /// buttons. On the way it fills hasPassword, otherHostText and offer, so it has to run once per
    /// set of behaviours.
    /// </summary>
    private static SceneObject AboutGame(WaitingForPlayersPromptBehaviour room, WaitingForPlayersMatchSettingsPromptBehaviour settings, OtherHostPromptBehaviour other)
    {
        // The value is a constant "yes", so the row is true only of games with a password. The
        // behaviour therefore gets the whole row to switch, not a label to write.
        settings.hasPassword = Setting("lock", "waitingforplayers.password", Texts.Line("button.yes", Letters.Body.In(Palette.QuietInk), Alignment.Right).Localized());
        // The caption starts empty and its label goes straight into the behaviour's field, because
        // the words depend on the other host.
        var view = Buttons.Brass("", new Button().Calls(other, static other => other.Event_JoinOtherGame())).Named("Other game").Its(out other.otherHostText);
        other.otherHostText.IsRaw = true;
        // The offer is the whole strip and not just its button, so switching it takes the strip's
        // 72 of height along.
        other.offer = Ways(view.At(Place.AlongBottom(60)));
        return new SceneObject("Game")
        {
            new Panel(Surfaces.Panel), new VerticalLayout { Padding = new Border(Margin, 26, Margin, 34), Spacing = 4 },
            Texts.Heading("waitingforplayers.settings", "settings").Localized(),
            Setting("trophy", "configuregame.option.gamelength", GameLength.Build(Letters.Body.In(Palette.QuietInk), Alignment.Right)),
            settings.hasPassword,
            Ways(
                Buttons.Brass("playonline.join", room.joinButton).Localized().At(Place.AlongBottom(60)),
                Buttons.Danger("waitingforplayers.leave", room.leaveButton).Localized().At(Place.BottomLeft(0, 0, 186, 60)),
                new SceneObject("Note")
                {
                    Place.BottomRight(0, -4, 270, 68), new Label("", Letters.Text(15).In(Palette.QuietInk), Alignment.Left) { BlocksRays = false }, new WaitingNote(),
                }),
            other.offer,
        };

        // A strip whose children are placed freely and may cover each other. The first one holds
        // both the wide join button and the leave button with its note, so join and leave aren't
        // meant to show together. With a height of 72, a button of 60 at the bottom leaves 12 free
        // above it.
        static SceneObject Ways(params SceneObject[] ways) => new("Ways") { new RectangleTransform(), LayoutElement.Fixed(height: 72), ways };
    }

    /// <summary>They are full before they could start early, know no time limit, and the computer takes no seat.</summary>
    private static SceneObject UnusedInCasualGamesForTwo(WaitingForPlayersPromptBehaviour room, WaitingForPlayersMatchSettingsPromptBehaviour settings) =>
        new("Unused", active: false)
        {
            new RectangleTransform(), Buttons.Plain("waitingforplayers.start", room.startEarlyButton).Localized(),
            Texts.Line("", Letters.Body).Its(out settings.timersText), Texts.Line("", Letters.Body).Its(out settings.aiDifficultyText),
        };

    /// <summary>
    /// The key serves both as the object's name and as the caption. The caption starts at 40 to
    /// clear the icon, which ends at 4 + 22 = 26.
    /// </summary>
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
        /// <summary>
        /// The first matching case wins, so the order counts. A player without a seat gets no
        /// words, whatever state the game is in; for a seated player, a game both overdue and full
        /// reads as overdue. The label must sit on the same object as this component, as it does in
        /// "Note".
        /// </summary>
        protected override void dirtyUpdate() => Get<Label>()!.Text = Model switch
        {
            { AlreadyInGame: false } => "",
            { IsOverdue: true } => L.LT("waitingforplayers.overdue"),
            { IsFull: true } => L.LT("waitingforplayers.full"),
            _ => L.LT("waitingforplayers.note"),
        };
    }
}

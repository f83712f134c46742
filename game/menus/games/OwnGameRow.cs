/*
 * Builds and updates one row in the list of the player's games. Build wires a prototype: the row
 * and its round button run Open, which picks one of two event sources, and the flag fires a third.
 * Each source hands its game to a method of the ContinueGamePromptBehaviour. On an update,
 * dirtyUpdate fills in texts, picture and colours from the model. Layout only arranges what it is
 * given and needs no subscription.
 */
using ravirorade.data;
using ravirorade.menus;
using ravirorade.menus.prompts;
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;
using tricks.vesk.enums;
using Vesk.utils.localization;
using zyv.core.data;
using zyv.core.ui.circuitBehaviours;

namespace Tricks.Menus;

/// <summary>
/// One of the player's games: against whom, whose turn it is, to how many points, and since when or until when. Pressed, it opens the game or
/// its results.
/// </summary>
internal sealed class OwnGameRow : VersionedSubscriber<ReconnectableGameData>
{
    public const float Height = 92;

    private const float WordsLeft = 94;
    private const float WordsRight = 74;
    /// <summary>
    /// In a row 440 wide the play button covers 384 to 426. The flag lies 50 to the left of it and
    /// is 42 wide, so it covers 334 to 376. The words give up the same 50 and end at 316 instead of
    /// 366, clear of the flag.
    /// </summary>
    private const float RoomToPlay = 50;

    private static readonly Colour TurnColour = Palette.Hex(0x7a4708);

    [Authored] private Image face = null!;
    [Authored] private Label opponent = null!;
    [Authored] private Label status = null!;
    [Authored] private Label length = null!;
    [Authored] private SceneObject waiting = null!;
    [Authored] private DataCompositionEvents continuing = null!;
    [Authored] private DataCompositionEvents viewing = null!;

    /// <summary>Inactive, for the screen to copy.</summary>
    public static SubscriptionProvider Build(ContinueGamePromptBehaviour games)
    {
        // A local is enough here, because the flag fires this source directly. Open has to find
        // the other two again, so they are fields of the row.
        var resigning = new DataCompositionEvents();
        var row = new OwnGameRow { face = new Image { BlocksRays = false }, continuing = new(), viewing = new(), status = Texts.Fitted("", Letters.Text(15, FontWeight.SemiBold), Alignment.Left), length = Texts.Fitted("", Letters.Note.In(Palette.QuietInk)) };
        row.continuing.dataCompositionEvents.Call(games, static (games, game) => games.Event_ReconnectToGame(game!));
        row.viewing.dataCompositionEvents.Call(games, static (games, game) => games.Event_ViewResults(game!));
        resigning.dataCompositionEvents.Call(games, static (games, game) => games.Event_Resign(game!));

        var star = Marks.Icon("power", 16, TurnColour).Its(out Image mark);
        // Lies within the row's own button and does the same, so a press on either ends in Open.
        var play = Buttons.RoundBrass("play", new InnerButton().Calls(row, static row => row.Open())).Named("Go on");
        var resign = Buttons.Round("flag", new Button().Calls(resigning, static resigning => resigning.Event_FireEvent())).Named("Give up").At(Place.Left(-RoomToPlay, 0, 42, 42));
        // Takes in both the flag and the play button, so that the renderer below gets them as one
        // object.
        var ways = new SceneObject("Ways") { new RectangleTransform(), ButtonName.On(resign, "settings.resign", NamePlace.Left), play.At(Place.Fill()) };
        var finished = Marks.Icon("trophy", 16, Palette.QuietInk);
        row.waiting = Marks.Icon("waiting", 16, Palette.QuietInk);
        var piece = Layout(
            new Button().Calls(row, static row => row.Open()), row.face, Texts.Name("", Letters.Display(21)).Its(out row.opponent),
            new SceneObject("Status")
            {
                new HorizontalLayout { Spacing = 6, Alignment = Alignment.Left }, star, row.waiting, finished, new SceneObject("Words") { row.status },
            },
            ways, new SceneObject("Length") { row.length }, RoomToPlay);
        piece.IsActive = false;
        return piece.With(
            row, row.continuing, row.viewing, resigning,
            new ActiveGameYourTurnRenderer { image = mark },
            new ActiveGameStatusButtonRenderer { continueGameButton = ways, viewGameResultsButton = finished }).Add<SubscriptionProvider>();
    }

    /// <summary>A face, and beside it three lines: the players, how their game stands, and what tells it from others.</summary>
    /// <param name="furtherRoom">Beside the button that gives the game up.</param>
    public static SceneObject Layout(Button open, Image face, SceneObject players, SceneObject status, SceneObject resign, SceneObject particulars, float furtherRoom = 0) => Lists.HighRow(
        open,
        new SceneObject("Face") { Place.Left(14, 0, 66, 66), face },
        players.At(Place.AlongTop(30, y: 10, left: WordsLeft, right: WordsRight + furtherRoom)),
        status.At(Place.AlongTop(22, y: 41, left: WordsLeft, right: WordsRight + furtherRoom)),
        new SceneObject("Particulars")
        {
            Place.AlongTop(18, y: 64, left: WordsLeft, right: WordsRight + furtherRoom), new HorizontalLayout { Alignment = Alignment.Left }, particulars,
        },
        resign.At(Place.Right(14, 0, 42, 42))).Sized(440, Height);

    protected override void dirtyUpdate()
    {
        // Also marks the row as the player's own to act on. Current alone doesn't count: once the
        // game has stopped running, this is false whatever Current says.
        var isOurTurn = Get<ListRow>()!.IsOwn = Data!.GetOne<CurrentTurnPlayerData>().Current && Model.IsRunning;
        (opponent.Text, face.Sprite) = (Model.OpponentName, Portraits.Small(Model.OpponentName));
        waiting.IsActive = Model.IsRunning && !isOurTurn;
        status.Colour = isOurTurn ? TurnColour : Palette.QuietInk;
        // Running with Current true reads as the player's turn, running with Current false as
        // waiting, and a game that isn't running as over.
        status.Text = isOurTurn ? L.LT("games.yourTurn")! : Model.IsRunning ? L.LT("games.waiting")! : L.LT("games.over")!;

        // Two games with one friend would else look alike.
        var (key, time) = Model.IsRunning ? ("games.begun", Model.CreatedAt) : ("games.ended", Model.LastMove);
        // A running game is told by when it was created, a finished one by its last move. Both
        // stand in local time after the points to win.
        length.Text = L.LT(key, Data!.GetOne<GameOptionsData>().Options.PointsToWin(), time.AsLocalTime)!;
    }

    /// <summary>
    /// The model is read at the press and not when the row is built, so the same button leads to
    /// the results once the game is over.
    /// </summary>
    private void Open() => (Model.IsRunning ? continuing : viewing).Event_FireEvent();
}

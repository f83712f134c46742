/*
 * Builds the prompt for the end of a game and fills it with the results. Build lays out the room
 * and stores its pieces in the component's fields; initialize later reads the prompt and fills the
 * rows, rounds and notes, then chooses the buttons by the kind of game. Whether the plain button
 * is active is shared state: it decides what Go does and which button GoBack presses. Online, a
 * routine may keep looking for the friend's wish for a rematch, and changes the sentence and the
 * brass button to match.
 */
using System.Collections;
using localization;
using ravirorade.match.commands;
using Stage;
using Stage.Events;
using Stage.UI;
using Tricks.Look;
using Tricks.Matches;
using Tricks.Motion;
using Tricks.Prompts;
using Tricks.Rooms;
using Tricks.Skins;
using Tricks.Solo;
using Tricks.Table;
using tricks.match;
using tricks.menus.commands;
using tricks.vesk;
using tricks.vesk.networking;
using Vesk.utils.ids;
using Vesk.utils.localization;
using zyv.core.input.context;
using zyv.core.match;

[assembly: RunAtStart(typeof(GameSummary), nameof(GameSummary.Register))]

namespace Tricks.Matches;

/// <summary>The end of a game, in a room of its own that hides the table. Of two people at one device somebody always wins, and is named.</summary>
internal sealed class GameSummary : EndOfGamePromptBehaviour
{
    /// <summary>
    /// The parade's rail is placed from this too, at 346 + 2, so the figures move with the panel.
    /// </summary>
    private const float PanelTop = 346;
    /// <summary>
    /// Rows, headings, the line before the totals and the notes are all measured from here.
    /// </summary>
    private const float RowsTop = 78;
    private const float WidestRibbon = 760;
    /// <summary>
    /// Real seconds, used both while looking for an offer and while watching one that was found.
    /// </summary>
    private const float SecondsBetweenLooks = 3;

    /// <summary>
    /// Build assigns this field and the other authored ones below. A piece that it left out would
    /// stay null until initialize uses it.
    /// </summary>
    [Authored] private PlayerRow own = null!;
    [Authored] private PlayerRow opponents = null!;
    [Authored] private RoundColumns columns = null!;
    [Authored] private Parade parade = null!;
    [Authored] private SceneObject roundsHeading = null!;
    [Authored] private SceneObject legend = null!;
    [Authored] private Label rankingsNote = null!;
    [Authored] private SceneObject brass = null!;
    [Authored] private SceneObject plain = null!;
    [Authored] private SceneObject nextLevel = null!;
    [Authored] private SummaryNotes notes = null!;

    /// <summary>
    /// At one device the sides are the fixed seats, so "own" means the first player there and not
    /// whoever holds the device.
    /// </summary>
    protected override (EntityComponent Local, EntityComponent Opponent) Sides => PlayerFigures.Sides;

    public static void Register() => Templates.For<EndOfGamePrompt>(Build);

    protected override void initialize()
    {
        base.initialize();
        StartRoutine(HoldKeys());
        var (player, opponent) = Sides;
        var (ownEntry, opponentsEntry) = (EntryOf(player), EntryOf(opponent));
        own.Show(player, ownEntry.didWin);
        opponents.Show(opponent, opponentsEntry.didWin);
        // Show fills the columns and also answers whether the heading beside them is to be seen.
        roundsHeading.IsActive = columns.Show(ownEntry, opponentsEntry, (HeadStartOf(player), HeadStartOf(opponent)));
        // One round with a treasure on either side is enough. An entry without round scores counts
        // as having none.
        legend.IsActive = Prompt.Results.Any(entry => entry.roundScores?.Values.Any(round => round.treasuresTaken > 0) == true);

        // A challenge whose difficulty is null or empty fails the pattern as well, and then gets
        // no verdict and no words.
        var verdict = Prompt.OptionsData is { IsChallenge: true, MatchInitData: TricksMatchInitData { difficulty.Length: > 0 } challenge }
            ? new ChallengeVerdict(challenge, ownEntry, opponentsEntry)
            : null;

        // Without a word of giving up, whoever has won with fewer points would wonder.
        var words = Prompt.Quitter is { } quitter ? L.LT("match.endofgame.gaveup", Markup.Escape(quitter.playerName.AsPlayerName())) : verdict?.Words.TrimEnd();
        // Equal totals are called a tie only if nothing else explains the result. At 21 to 21 a
        // lost challenge with a Reason, such as missing treasures, is no tie here, nor is a game
        // that somebody gave up.
        var isTie = ownEntry.finalScore == opponentsEntry.finalScore && Prompt.Quitter is null && verdict?.Reason is null;
        notes.Show([.. Prompt.Earned.Select(AchievementFace.Of)], isTie, words, mayGrow: !Prompt.OptionsData.IsOnlineGame());

        if (Prompt.NewLevel is { } level)
            notes.transform.Parent!.gameObject.Add(NewLevelSign.Build(level));

        // A tutorial takes neither branch: it keeps the single brass button with the name from
        // Build, and Go leads to Event_Next.
        if (Prompt.OptionsData.IsOnlineGame())
        {
            TellOfRankings(OnlineTally.PointsForRankings(Prompt.Results));
            OfferNextGame(MayAskForRematch ? "match.endofgame.rematch" : "match.endofgame.playon");
            if (MayAskForRematch)
                StartRoutine(AwaitRematch(EntryOf(Sides.Opponent)));
        }
        else if (!Prompt.OptionsData.IsTutorial)
        {
            OfferNextGame(HasWonChallenge ? "match.endofgame.challenges" : "match.endofgame.again");
            if (ownEntry.didWin && !Prompt.OptionsData.IsChallenge)
                OfferNextLevel(player.Setup());
        }
        // This has to come before the check of victory. NameWinner puts a new ribbon there, so two
        // people at one device get the celebration whichever of them has won.
        if (Prompt.OptionsData.IsPassAndPlay)
            NameWinner(ownEntry.didWin ? ownEntry : opponentsEntry);
        if (victory.gameObject.IsActive)
            StartRoutine(Celebrate(ownEntry.didWin ? own : opponents));
        else
            Mourn();
    }

    private static SceneObject Build()
    {
        var summary = new GameSummary { roundScorePrefab = RoundScore.Build() };
        // These locals are the Button components with their handlers. The fields of the same names
        // hold the objects built around them, which can be hidden and moved.
        var brass = new Button().Calls(summary, static summary => summary.Go());
        var plain = new Button().Calls(summary, static summary => summary.Event_Next());
        var harder = new Button().Calls(summary, static summary => summary.Event_PlayNextLevel());
        // The headings end exactly where the first row begins.
        var headingsTop = RowsTop - RoundColumns.HeadingHeight;
        var panel = new SceneObject("End of game")
        {
            Place.Top(0, PanelTop, 1040, 414), new Panel(Surfaces.Panel), new DoubleClickGuard.Opening(), summary.roundScorePrefab,
            PlayerRow.Build(TableSide.You).At(Place.Top(0, RowsTop, 992, PlayerRow.Height)).Its(out summary.own),
            PlayerRow.Build(TableSide.Opponent).At(Place.Top(0, RowsTop + RoundColumns.RowPitch, 992, PlayerRow.Height)).Its(out summary.opponents),
            (summary.roundsHeading = RoundColumns.Heading("match.endofgame.round").Localized().At(Place.TopLeft(220, headingsTop, 90, RoundColumns.HeadingHeight))),
            RoundColumns.Build().At(Place.TopLeft(310, headingsTop, 570, 254)).Its(out summary.columns),
            new SceneObject("Before the totals") { Place.TopLeft(884, RowsTop + 13, 1.4f, 176), Parts.Coat(PanelLook.Plain(Palette.BrassDark.At(0.6f))) },
            RoundColumns.Heading("match.endofgame.total").Localized().At(Place.TopRight(36, headingsTop, 108, RoundColumns.HeadingHeight)),
            (summary.legend = Legend().At(Place.BottomLeft(38, 43, 330, 24))),
            Texts.Line("", Letters.Note, Alignment.Right).Named("Rankings").At(Place.BottomRight(38, 43, 330, 24)).Its(out summary.rankingsNote),
            (summary.plain = Buttons.Plain("match.endofgame.next", plain).Localized().At(Place.Bottom(-102, 29, 220, 54))),
            (summary.nextLevel = Buttons.Plain("", harder).Named("Next level").At(Place.Bottom(360, 29, 200, 54))),
            (summary.brass = Buttons.Brass("match.endofgame.next", brass).Localized().Named("Next").At(Place.Bottom(0, 28, 262, 56))),
            Texts.Ribbon("match.endofgame.victory").Localized().Named("Victory").Its(out summary.victory),
            Texts.Ribbon("match.endofgame.defeat").Localized().Named("Defeat").Its(out summary.defeat),
        };
        SummaryNotes.On(panel, RowsTop + RoundColumns.RowPitch + PlayerRow.Height + 8).Its(out summary.notes);
        // The brass button is alone at first. OfferNextGame and OfferNextLevel bring the others in
        // when the game calls for them.
        summary.plain.IsActive = summary.nextLevel.IsActive = false;

        (summary.localPlayerName, summary.opponentPlayerName) = (summary.own.PlayerName, summary.opponents.PlayerName);
        (summary.localPlayerTotalPoints, summary.opponentPlayerTotalPoints) = (summary.own.Total, summary.opponents.Total);
        (summary.localPlayerRoundScoreParent, summary.opponentPlayerRoundScoreParent) = (summary.columns.Own, summary.columns.Opponents);
        var room = Room.Finale(Parade.Build(rail: PanelTop + 2).Its(out summary.parade), panel);
        return Frames.Menu(room, first: brass).EnterPresses(brass).GoesBackBy(summary, static summary => summary.GoBack()).With(summary);
    }

    private static SceneObject Legend() => new("Legend")
    {
        new RectangleTransform(), new HorizontalLayout { Spacing = 4, Alignment = Alignment.Left },
        Texts.Line("match.endofgame.treasure", Letters.Note).Localized(), Marks.Icon("gem", 22),
    };

    /// <summary>
    /// Setup lists the players by seat. Without a list, or with a seat outside it, the head start
    /// is 0.
    /// </summary>
    private static int HeadStartOf(EntityComponent player) =>
        player.Setup().tricksPlayers?.ElementAtOrDefault(PlayerFigures.SeatOf(player))?.startingPoints ?? 0;

    /// <summary>
    /// Only exactly 1 takes the singular; 0 takes the plural words.
    /// </summary>
    private void TellOfRankings(int points) =>
        rankingsNote.Text = L.LT(points == 1 ? "match.endofgame.rankings.one" : "match.endofgame.rankings.many", points);

    /// <summary>The brass leads there then, and a plain button beside it to the menu.</summary>
    private void OfferNextGame(string key)
    {
        // Showing the plain button also turns Go from Event_Next to Event_PlayOn. The brass one
        // moves right and narrows from 262 to 220, which leaves 16 on either side of it, towards
        // the plain button and the one for the next level.
        plain.IsActive = true;
        NameBrass(key);
        brass.At(Place.Bottom(134, 28, 220, 56));
    }

    /// <summary>Whoever has won may not know that the computer can do better.</summary>
    private void OfferNextLevel(TricksMatchInitData setup)
    {
        // Looks one place past the computer's level. With three difficulties, level 1 offers the
        // one at index 2, while level 2 finds nothing and the button stays hidden. A game between
        // two people has no computer seat and ends here too.
        if (setup.tricksPlayers?.Find(static seat => !seat.isHuman) is { } computer && SetupOptions.Difficulty.All.ElementAtOrDefault(computer.aiLevel + 1) is { Key: { } key })
        {
            nextLevel.IsActive = true;
            nextLevel.GetBelow<Label>()!.Text = L.LT("match.endofgame.nextlevel", L.LT(key));
        }
    }

    private void NameBrass(string key) => brass.GetBelow<GlxLocalizer>(includeInactive: true)!.LocKey = key;

    private void Go()
    {
        if (plain.IsActive)
            Event_PlayOn();
        else
            Event_Next();
    }

    /// <summary>A key that was meant for the game would close results that nobody has read. They may also have come below the settings.</summary>
    private IEnumerator HoldKeys()
    {
        // Holds the keys at once, and anew when the input context becomes active, so time spent
        // beneath another prompt doesn't count as time to read.
        DoubleClickGuard.HoldKeys();
        while (!Get<CreateInputContext>()!.IsContextActive)
            yield return null;
        DoubleClickGuard.HoldKeys();
    }

    /// <summary>By the button that leads to the menus.</summary>
    private void GoBack()
    {
        // Submits to the button instead of calling its event, so going back takes the same path as
        // a press.
        if (!DoubleClickGuard.HoldsKeys)
            Send.Submit.To(plain.IsActive ? plain : brass, new EventData());
    }

    /// <summary>
    /// The friend may ask first, and would else wait for somebody who only reads the results. The offer goes if the friend takes it back,
    /// or the player declines it on another device.
    /// </summary>
    private IEnumerator AwaitRematch(TricksGameResultsEntry friend)
    {
        // The friend's wish gets its line from the start, or the buttons would go down under the finger that presses them.
        var verdict = notes.Sentence ??= "";
        // The loop has no exit of its own and goes on looking after an offer has gone, so a later
        // one is found as well.
        while (true)
        {
            var challenge = new FindChallenge(friend.accountID!, Prompt.BeganAt);
            yield return challenge;
            if (challenge.Game is { } game)
            {
                // FriendsRematch, the sentence and the name of the brass button change together
                // and are put back together. If one were left behind, the button would speak of an
                // offer that is gone.
                FriendsRematch = game;
                notes.Sentence = L.LT("match.endofgame.rematch.asked", Markup.Escape(friend.playerName.AsPlayerName()));
                NameBrass("match.endofgame.rematch.accept");
                yield return WhileOpen(game);
                FriendsRematch = null;
                notes.Sentence = verdict;
                NameBrass("match.endofgame.rematch");
            }
            yield return Wait.RealSeconds(SecondsBetweenLooks);
        }
    }

    /// <summary>Also while the player plays it on another device, and may want to go on here.</summary>
    private static IEnumerator WhileOpen(GameID game)
    {
        // Waits before it asks, so an offer stands for at least one pause. An undecided check
        // counts as open, so a missing answer doesn't withdraw the offer.
        CheckActiveInGame check;
        do
        {
            yield return Wait.RealSeconds(SecondsBetweenLooks);
            check = new CheckActiveInGame(game) { LogsErrors = false };
            yield return check;
        }
        while (check.ActiveInGame || check.IsUndecided);
    }

    private void NameWinner(TricksGameResultsEntry winner)
    {
        victory.gameObject.IsActive = defeat.gameObject.IsActive = false;
        // The new label takes the place of victory, since Celebrate scales and pops whatever that
        // field holds. The name goes in unescaped, unlike in the sentences, because the label is
        // set to raw.
        victory = victory.transform.Parent!.gameObject.Add(Texts.Ribbon(L.LT("match.endofgame.winner", winner.playerName.AsPlayerName())).Named("Winner")).Get<Label>()!;
        (victory.IsRaw, victory.Truncates, victory.SmallestFontSize) = (true, true, 24);
        // A ribbon that wants 400 gets 400, and one that wants 900 gets 760 and has to shrink or
        // cut its text.
        victory.gameObject.Add(new LayoutElement { PreferredWidth = Math.Min(victory.PreferredWidth, WidestRibbon) });
    }

    private IEnumerator Celebrate(PlayerRow winner)
    {
        GameSounds.Play(GameSounds.GameWon);
        // Both are scaled to nothing before the first pause, or they would be seen at full size
        // and then pop up again.
        victory.transform.LocalScale = winner.Total.transform.LocalScale = Vector3.Zero;
        yield return this.Rest(Timing.PopsUp.Seconds);
        StartRoutine(parade.Celebrate());
        // The parade runs alongside, but the total is waited for, so the ribbon comes last.
        yield return winner.Total.transform.PopUp();
        victory.transform.PopUp();
    }

    private void Mourn()
    {
        GameSounds.Play(GameSounds.GameLost);
        parade.Sleep();
    }
}

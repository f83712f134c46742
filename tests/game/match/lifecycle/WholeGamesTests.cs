/*
 * Plays whole games and leaves, closes or resigns them at many points, then checks that the same
 * choice comes back or that no save remains. Question describes the open choice and the place of
 * each entity as text, so two moments can be compared. AssertNothingIsSaved restarts before it
 * looks at the folder. Other tests hold the message consumer back or replace the save writer to
 * reach moments that normal play passes over. Seeded random numbers keep the chosen answers
 * repeatable.
 */
using marro.src.account;
using ravirorade.match.commands;
using Stage;
using Stage.Drawing;
using Stage.Input;
using tricks.vesk;
using Vesk;
using Vesk.json;
using Vesk.messages;
using vorn.match;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;

namespace Tests;

/// <summary>A game from its start to its results, with every way of leaving in between.</summary>
public class WholeGamesTests : MatchTest
{
    private static readonly string[] Kinds = ["solo", "for two", "tutorial"];

    [Test]
    public void A_game_is_played_to_its_results_and_then_its_save_is_gone_for_good([ValueSource(nameof(Kinds))] string kind)
    {
        StartAtChoice(Setup(kind));
        // Held here so that the finished game can still be asked after its results.
        var rules = Game.Rules;

        Game.Play(random: new Random(1));
        Host.RunSeconds(1);

        Assert.That(rules.IsGameOver());
        AssertNothingIsSaved();
    }

    /// <summary>
    /// Up to the twentieth choice the game is left or closed before each answer, and the question
    /// must be the same afterwards. One random source serves all rounds, so the answers go on in
    /// one sequence instead of starting over.
    /// </summary>
    [Test]
    public void Leaving_or_closing_at_any_choice_goes_on_at_that_choice([ValueSource(nameof(Kinds))] string kind, [Values] bool closes)
    {
        StartAtChoice(Setup(kind));
        var random = new Random(2);

        for (var choice = 0; choice < 20; choice++)
        {
            var asked = Question();
            if (closes)
                Game.Restart();
            else
                Game.Leave();
            StartAtChoice(Setup(kind));

            Assert.That(Question(), Is.EqualTo(asked), $"Choice {choice}");
            Game.Play(1, random);
        }
    }

    [Test]
    public void After_a_resignation_the_save_is_gone_for_good([ValueSource(nameof(Kinds))] string kind, [Values] bool atChoice)
    {
        StartAtChoice(Setup(kind));
        Game.Play(3);
        // Answering without waiting makes the resignation arrive while the answer is still being
        // worked on.
        if (!atChoice)
            Game.Answer(Game.Choice!.AvailableSelections[0]);

        Game.Leave(resign: true);
        Host.RunSeconds(1);

        Assert.That(Game.IsInMenus);
        Assert.That(Game.IsAtLandingMenu);
        Assert.That(HeadlessGame.PendingWork, Is.Empty);
        AssertNothingIsSaved();
    }

    /// <summary>
    /// The answered card must no longer lie in the hand it came from, even with 0 frames between
    /// the answer and the exit. An answer therefore counts as soon as it is given, not when its
    /// animation ends.
    /// </summary>
    [Test]
    public void Leaving_while_cards_fly_and_the_computer_thinks_loses_nothing([Values(0, 2, 5, 15, 40)] int frames)
    {
        StartAtChoice(Solo());
        Host.SkipsAnimations = false;
        // IDs are kept rather than entities, because the resumed game is looked up through its own
        // rules.
        var card = Game.Choice!.AvailableSelections[0];
        var hand = Game.Rules.Entities[card].Parent!.EntityID;
        Game.Answer(card);
        Host.RunFrames(frames);

        Game.Leave();
        Host.SkipsAnimations = true;
        StartAtChoice(Solo());

        Assert.That(Game.Rules.Entities[card].Parent!.EntityID, Is.Not.EqualTo(hand));
        Assert.That(Game.Play(3), Is.EqualTo(3));
    }

    [Test]
    public void Tables_that_were_left_do_not_stay_in_memory([Values] bool areLeftByMouseAfterKeys)
    {
        // ToList makes all four visits happen now. A lazy sequence would visit the tables only in
        // the assertion, after the collection.
        var tables = Enumerable.Range(0, 4).Select(_ => VisitTable()).ToList();
        Host.RunFrames(2);
        GC.Collect();

        Assert.That(tables.Where(table => table.IsAlive), Is.Empty);

        // A function of its own, so that no local variable of the test keeps the rules alive. Only
        // the weak reference leaves it.
        WeakReference VisitTable()
        {
            StartAtChoice(ForTwo());
            if (areLeftByMouseAfterKeys)
            {
                Host.Press(Key.Right);
                Host.Press(Key.V);
                Host.MoveMouse(Mouse.Position + Vector2.One);
                Host.RunFrames();
            }
            WeakReference table = new(Game.Rules);
            Game.Leave();
            return table;
        }
    }

    /// <summary>A game that went on from before a deal would be dealt other cards.</summary>
    [Test]
    public void No_save_stands_before_a_deal_that_the_rules_have_made()
    {
        var setup = Solo();
        // So few cards are soon played, so the game deals often and gives many moments to compare.
        setup.numCardsToDeal = 2;
        StartAtChoice(setup);
        var (rules, file) = (Game.Rules, Path.Combine(Game.SaveFolder, $"{setup.gameID}.json"));
        List<(int Stored, int Held)> cardsInHands = [];
        // Writes at once on the calling thread, so the file and the live rules can be compared at
        // the same moment. The write must come first, or the file would still show the previous
        // save. A finished game is not compared.
        Game.Saves.StartWriter = write =>
        {
            write();
            var stored = JSON.Deserialize<SaveData>(File.ReadAllText(file))!.currentState!.Entities!;
            if (!rules.IsGameOver())
                cardsInHands.Add((InHands(stored), InHands(rules.Playmat.Serialize())));
            return Task.CompletedTask;
        };

        Game.Play(random: new Random(1));

        Assert.That(cardsInHands, Is.Not.Empty);
        Assert.That(cardsInHands.Where(cards => cards.Stored != cards.Held), Is.Empty);

        // A hand counts its children and anything else adds up what lies below it. Hands of 2 and
        // 1 cards beside a pile of 5 give 3, as a card outside a hand has no children and adds 0.
        static int InHands(SerializedEntity entity) => entity.EntityName == "Hand" ? entity.Children!.Count() : entity.Children!.Sum(InHands);
    }

    /// <summary>
    /// The suspended consumer leaves the results of the resignation waiting unseen. Leaving at that
    /// moment must have no effect.
    /// </summary>
    [Test]
    public void Once_the_results_have_arrived_there_is_no_leaving_past_them()
    {
        StartAtChoice(Solo());
        Finder.FindOrThrow<ZOVMatchMessageConsumer>().Suspend();
        Finder.FindOrThrow<VeskMatch>().Resign();

        Game.Leave();

        Assert.That(Game.IsAtTable);
    }

    [Test]
    public void A_game_that_is_closed_between_its_last_card_and_its_results_comes_to_them_at_the_next_start()
    {
        StartAtChoice(Solo());
        var (messages, intake) = (Finder.FindOrThrow<SimpleGameMessageQueue>(), Finder.FindOrThrow<ZOVMatchMessageConsumer>());
        // The intake is suspended before each answer, so whatever the answer causes stays in the
        // queue. If the game is not over, it is resumed to reach the next choice. The loop thus
        // ends with the last card played and the results received but not yet consumed.
        while (!messages.GameCompletedRcvd)
        {
            intake.Resume();
            Game.RunToChoice();
            intake.Suspend();
            Game.Answer(Game.Choice!.AvailableSelections[0]);
            Host.RunSeconds(0.5f);
        }
        Game.Restart();
        // The save must outlive the close, since the results have not been shown.
        Assert.That(Game.Saves.GetGames(), Has.Count.EqualTo(1));

        Game.Start(Solo());

        // Zero choices played means that the start led straight to the results.
        Assert.That(Game.Play(), Is.Zero);
        AssertNothingIsSaved();
    }

    /// <summary>
    /// The table is left and entered again on the second person's turn, so the start itself has to
    /// switch the account. Each road must then bring the own account back; "next game" does so
    /// without passing through the menus.
    /// </summary>
    [TestCase("exit")]
    [TestCase("resignation")]
    [TestCase("next game")]
    public void The_second_person_is_the_local_account_only_until_the_table_is_left(string road)
    {
        var own = AccountUtils.GetLocalAccountID();
        var (solo, second) = (Solo(), ForTwo().players[1].accountID);
        StartAtChoice(ForTwo());
        while (!Game.Rules.SelectionPlayers().Contains(second))
            Game.Play(1);
        Game.Leave();
        StartAtChoice(ForTwo());
        Assert.That(AccountUtils.GetLocalAccountID(), Is.EqualTo(second));

        if (road != "next game")
        {
            Game.Leave(resign: road == "resignation");
            Assert.That(AccountUtils.GetLocalAccountID(), Is.EqualTo(own));
        }

        StartAtChoice(solo);
        Assert.That(AccountUtils.GetLocalAccountID(), Is.EqualTo(own));
    }

    [Test]
    public void Nothing_is_played_or_heard_before_the_curtain_has_lifted()
    {
        Host.SkipsAnimations = false;
        var start = new PlayOfflineMatch(ForTwo());
        CommandUtil.Execute(start);
        Game.RunUntil(() => Game.IsAtTable);
        var sequences = 0;
        Finder.FindOrThrow<ZOVMatchMessageConsumer>().SequenceGenerated += _ => sequences++;

        // The assertion sits in the condition, so it holds at each poll and not just at the end:
        // until the start completes, no sequence may appear and the audio flag must stay up.
        Game.RunUntil(() =>
        {
            Assert.That(start.Completed || (sequences == 0 && marro.AudioUtil.MatchStartAudioSkip));
            return start.Completed;
        });
        Host.RunFrames(2);

        Assert.That((start.Status().Succeeded, sequences > 0, marro.AudioUtil.MatchStartAudioSkip), Is.EqualTo((true, true, false)));
    }

    /// <summary>
    /// Execute returns without waiting, so the second command arrives while the first is still
    /// starting. The two setups have different game IDs, which shows whose table it is.
    /// </summary>
    [Test]
    public void Of_two_starts_at_once_the_first_gets_its_table()
    {
        var (first, second) = (new PlayOfflineMatch(Solo()), new PlayOfflineMatch(ForTwo()));
        CommandUtil.Execute(first);
        Game.Run(second);

        Assert.That(Game.RunToChoice());
        Assert.That((Game.Rules.GameID, MatchModel.Find().GameID), Is.EqualTo((first.GameID, first.GameID)));
        Assert.That(second.Status().Code, Is.EqualTo(PlayMatchCommand.StartFailed));
    }

    private static TricksMatchInitData Setup(string kind) => kind switch
    {
        "solo" => Solo(),
        "for two" => ForTwo(),
        _ => Tutorial(),
    };

    /// <summary>Who is asked what, and where every card lies.</summary>
    private string Question() => string.Join('\n', [
        Game.Rules.SelectionPlayers().Single().ToString(),
        Game.Choice!.Prompt?.ID,
        string.Join(' ', Game.Choice.AvailableSelections.Select(card => card.ToString()).Order()),
        .. Game.Rules.Entities.Values.Select(entity => $"{entity.EntityID} in {entity.Parent?.EntityID}").Order()]);

    private void AssertNothingIsSaved()
    {
        // Looking only after a restart also catches a save that a late write would have brought
        // back.
        Game.Restart();
        Assert.That(Game.Saves.GetGames(), Is.Empty);
        Assert.That(Directory.GetFiles(Game.SaveFolder).Select(Path.GetFileName), Is.EqualTo(["_GameMetaData"]));
    }
}

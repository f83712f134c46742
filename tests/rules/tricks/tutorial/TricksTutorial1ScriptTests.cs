/*
 * Plays the scripted first round and checks its steps, its spoken texts, its hints and its
 * resumption from saves. Prepare builds a table with a computer as second player, Begin also
 * starts it, and PlayFirstRound obeys the demanded card or plays any when none is demanded. The
 * other helpers read results from the sent tutorial messages, the playmat's attributes or the
 * round's results. Since FromNowOn restarts the record of messages, a test must read what it needs
 * before calling it.
 */
using tricks.vesk;
using tricks.vesk.tutorialScripts;
using Vesk.attributes;
using Vesk.json;
using Vesk.messages;
using Vesk.networking;
using Vesk.tutorialScripts;
using Vesk.utils.ids;

namespace Tests.Tutorial;

/// <summary>The first round of the tutorial, played by a learner who does what the client allows.</summary>
public class TricksTutorial1ScriptTests
{
    /// <summary>
    /// The numbers 1000 to 1024.
    /// </summary>
    private static readonly int[] AllSteps = [.. Enumerable.Range(1000, 25)];

    /// <summary>
    /// Four levels with three seeds make twelve games, and neither the computer's strength nor the
    /// seed may change the script.
    /// </summary>
    [Test]
    public void The_steps_come_in_order_and_the_cards_fall_as_the_narrator_says([Range(0, 3)] int level, [Values(1, 2, 3)] int seed)
    {
        var table = PlayFirstRound(Begin(seed, level));

        Assert.That(StepsDone(table), Is.EqualTo(AllSteps));
        // The list holds played cards only. K2 and K3, which the learner also picks in the test
        // below, answer the choices of M5 and M3 and so are missing here.
        Assert.That(FirstCards(table.First, 8), Is.EqualTo("M4 B1 M5 M1 K11 K9 M3 M7"));
        Assert.That(FirstCards(table.Second, 9), Is.EqualTo("M2 B4 M6 B2 K1 K10 M10 M9 M11"));
        Assert.That(DisabledFeatures(table), Is.EqualTo(new[] { "Tooltips" }));
    }

    /// <summary>A table takes nothing before the game that it is to show.</summary>
    [Test]
    public void The_first_thing_that_is_sent_is_the_game() => Assert.That(Begin().Sent[0].Message, Is.TypeOf<SerializedGameState>());

    [Test]
    public void The_narrator_speaks_between_the_right_cards()
    {
        var table = Begin();
        // Returns only the texts that this one answer caused, so the opening texts have to be
        // checked before the first call.
        string Hear(string played) => Texts(table.FromNowOn().Play(played));

        Assert.That(Texts(table), Is.EqualTo("intro postdeal.1 postdeal.2 postdeal.3 t1lead t1follow.1 t1follow.2"));
        Assert.That(Hear("M4"), Is.EqualTo("t1end.1 t1end.2 t1end.3 t1end.4 t1end.5 t2lead.1 t2lead.2 t2lead.3 t2lead.4"));
        Assert.That(Hear("B1"), Is.EqualTo("t2end t3lead.1"));
        Assert.That(Hear("M5"), Is.EqualTo("t3lead.2"));
        Assert.That(Hear("K2"), Is.EqualTo("t3end t4follow.1 t4follow.2 t4follow.3 t4follow.4 t4follow.5"));
        Assert.That(Hear("M1"), Is.EqualTo("t5lead.1"));
        Assert.That(Hear("K11"), Is.EqualTo("t5lead.2 t6follow.1"));
        Assert.That(Hear("K9"), Is.EqualTo("t6follow.2 t6follow.3 t6end t7lead.1 t7lead.2"));
        Assert.That(Hear("M3"), Is.EqualTo("t7lead.3"));
        Assert.That(Hear("K3"), Is.EqualTo("t7end t8lead"));
        Assert.That(Demanded(table), Is.Null, "From here on the choice is free.");
        Assert.That(Hear("M7"), Is.EqualTo("treasureplayed"));
        // The last key keeps its beginning because Texts removes only the prefix with the 1 in it.
        Assert.That(Texts(PlayFirstRound(table.FromNowOn())), Is.EqualTo("round1end.1 round1end.2 tutorial.round1end.4"));
        Assert.That(Shown(table.FromNowOn().PlayOn()), Is.Empty);
        Assert.That(table.Results, Is.Not.Null);
    }

    [Test]
    public void Hints_point_at_the_right_things_and_all_that_stays_on_the_screen_is_hidden_again()
    {
        var table = PlayFirstRound(Begin());
        // The set holds the numbers of what is on the screen now; Add and Remove return false for
        // a second showing or a hiding without one.
        var (open, pointedAt) = (new HashSet<int>(), new List<string>());

        foreach (var step in Shown(table))
        {
            var id = step.GetAttributeValue(CoreAttributes.TutorialID, -1);
            // A step names its kind in one of two attributes, and the dialog type goes first.
            var kind = step.GetAttributeValue(CoreAttributes.DialogType, null) ?? step.GetAttributeValue(CoreAttributes.TutorialScriptType, null);
            if (kind is TutorialConstants.Persistent or TutorialConstants.ShowHint or TutorialConstants.TutorialFocus)
                Assert.That(open.Add(id), $"{id} is shown twice.");
            else if (kind is TutorialConstants.HideTutorialAction)
                Assert.That(open.Remove(id), $"{id} is hidden without being shown.");

            // The var pattern matches anything and only gives the entity a name. A card is noted
            // by its text, anything else by its owner.
            if (step.GetAttributeValue(CoreAttributes.EntityIDAttribute, null) is { } target && table.Match.Entities[target] is var entity)
                pointedAt.Add($"{id} {(entity is TricksEntity ? Cards.Text(entity) : ((TricksPlayer)entity.OwningPlayer!).PlayerName)}");
        }

        Assert.That(open, Is.Empty);
        Assert.That(string.Join(", ", pointedAt), Is.EqualTo("1 M7, 45 Bob, 46 Ann, 40 B1, 50 B1, 56 B1, 70 M7, 90 M7"));
    }

    [Test]
    public void Resumed_from_any_save_it_explains_the_rest_and_nothing_twice()
    {
        var whole = Prepare();
        var shownBySave = new List<int>();
        // Subscribed before Start, so that the first save is counted too and each count stays
        // paired with its save.
        whole.Saved += () => shownBySave.Add(Shown(whole).Count);
        var steps = PlayFirstRound(whole.Start()).SentOf<TutorialEvent>().Select(Wire).ToList();

        // Keeps the loop below from passing with few or no saves.
        Assert.That(whole.Saves, Has.Count.GreaterThan(30));
        foreach (var (save, shown) in whole.Saves.Zip(shownBySave))
        {
            // A save made after the first round needs no more play, as PlayFirstRound then returns
            // at once.
            var resumed = PlayFirstRound(new TricksTable(whole.Resuming(save), saves: true).Start());

            // If seven steps had been shown at the time of the save, the resumed game must send
            // exactly those from the eighth on.
            Assert.That(resumed.SentOf<TutorialEvent>().Select(Wire), Is.EqualTo(steps.Skip(shown)));
            Assert.That(StepsDone(resumed), Is.EqualTo(AllSteps));
            Assert.That(DisabledFeatures(resumed), Is.EqualTo(new[] { "Tooltips" }));
        }

        static string Wire(TutorialEvent message) => JSON.ToJSON(message);
    }

    private static TricksTable Begin(int seed = 1, int level = 1) => Prepare(seed, level).Start();

    /// <summary>
    /// Not yet started, so a test can still subscribe to its saves.
    /// </summary>
    private static TricksTable Prepare(int seed = 1, int level = 1)
    {
        var setup = TricksTable.Setup(seed, people: 1).AsFirstTutorial();
        setup.tricksPlayers![1].aiLevel = level;
        return new TricksTable(setup, saves: true);
    }

    private static TricksTable PlayFirstRound(TricksTable table)
    {
        // Asks anew before each answer, because the demand changes with every step and ends before
        // the round does.
        while (table.Match.RoundNumber() == 1)
            _ = Demanded(table) is { } card ? table.Play(Cards.Text(table.Match.Entities[card])) : table.PlayAny();
        return table;
    }

    /// <summary>
    /// Both a missing attribute and the empty ID mean that nothing is demanded.
    /// </summary>
    private static EntityID? Demanded(TricksTable table) =>
        table.First.selectionAttrsEnt.GetAttributeValue(CoreAttributes.FilterSelectionStepTwo, null) is { } id && id != EntityID.Empty ? id : null;

    /// <summary>
    /// Single makes a message with no action or with several fail the test.
    /// </summary>
    private static List<MutableAttributes> Shown(TricksTable table) => [.. table.SentOf<TutorialEvent>().Select(message => message.tutorialActions.Single())];

    /// <summary>
    /// Steps without a text give null, which OfType drops.
    /// </summary>
    private static string Texts(TricksTable table) => string.Join(
        " ", Shown(table).Select(step => step.GetAttributeValue(CoreAttributes.GameText, null)?.ID.Replace("tutorial1.", "")).OfType<string>());

    private static List<int>? StepsDone(TricksTable table) => table.Match.Playmat.GetAttributeValue(CoreAttributes.TutorialEventTriggers, null);

    private static List<string>? DisabledFeatures(TricksTable table) =>
        table.Match.Playmat.GetAttributeValue(CoreAttributes.TutorialDisabledActions, null);

    /// <summary>
    /// Results are keyed by round from 1, so the first round must be over before this is called.
    /// </summary>
    private static string FirstCards(TricksPlayer player, int number) =>
        Cards.Text(player.EachRoundResults()[1].cardsPlayed!.Take(number).Select(id => player.Match.Entities[id]));
}

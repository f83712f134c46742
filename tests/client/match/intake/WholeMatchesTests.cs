/*
 * Plays whole offline matches of four kinds, from the start or from a save, while a MirrorCheck
 * compares the client's mirror with the rules. Setup describes the match, Halfway plays its
 * beginning on a separate table and resumes from the last save, and PlayToTheEnd answers every
 * choice until the game is over. The last sequence has no successor that would trigger its
 * comparison, so PlayToTheEnd asks for it.
 */
using tricks.vesk;
using tricks.vesk.enums;
using tricks.vesk.tutorialScripts;
using Vesk.attributes;
using Vesk.utils.ids;
using zyv.core.match.selection;

namespace Tests.match.intake;

public sealed class WholeMatchesTests : IntakeTest
{
    private MirrorCheck check = null!;

    [SetUp]
    public void MakeCheck() => check = new MirrorCheck();

    [Test]
    public void The_mirror_equals_the_rules_after_every_sequence(
        [Values("Solo", "PassAndPlay", "Challenge", "Tutorial")] string kind, [Values] bool isResumed)
    {
        var setup = Setup(kind);
        Start(isResumed ? Halfway(setup) : setup);
        PlayToTheEnd();

        Assert.That(check.Disagreement, Is.Null);
        // Guards against a check that found no disagreement because it hardly compared anything.
        Assert.That(check.Comparisons, Is.GreaterThan(200));
        Assert.That(Complaints, Is.Empty);
    }

    [Test]
    public void The_check_notices_a_card_that_the_mirror_has_lost()
    {
        Start(Setup("Solo"));
        AwaitChoice();
        // Moves a card in the mirror alone, behind the rules' back, so that the comparison at rest
        // has a wrong place to find.
        Mirror.Decree.AddChild(Mirror.Deck.Children[0]);
        check.CompareAtRest();

        Assert.That(check.Disagreement, Does.Contain("Playmat.Decree.Card. has the place"));
    }

    private static TricksMatchInitData Setup(string kind)
    {
        // The tutorial returns early and so gets neither the lower score nor the deck and rule
        // choices below.
        if (kind == "Tutorial")
            return TricksTable.Setup(people: 1).AsFirstTutorial();

        var setup = TricksTable.Setup(seed: 7, people: kind == "PassAndPlay" ? 2 : 1, kind);
        setup.victoryScore = 12;
        if (kind == "Challenge")
            setup.RuleSet = [TricksRuleSet.LostInTheWoods];
        else
            setup.DeckType = TricksDeckType.GiftsReplaceTreasures;
        return setup;
    }

    private static TricksMatchInitData Halfway(TricksMatchInitData setup)
    {
        var earlier = new TricksTable(setup, saves: true).Start();
        for (var choices = 0; choices < 7; choices++)
        {
            // A demanded entity must be the answer. Null and EntityID.Empty both mean that there
            // is no demand, and any playable answer will do.
            var demanded = earlier.First.selectionAttrsEnt.GetAttributeValue(CoreAttributes.FilterSelectionStepTwo, null);
            _ = demanded is null || demanded == EntityID.Empty ? earlier.PlayAny() : earlier.Write(earlier.AnswerWith(demanded));
        }
        return earlier.Resuming(earlier.Saves[^1]);
    }

    private void PlayToTheEnd()
    {
        // The fixed seed makes each run pick the same cards, so a failure can be repeated.
        var random = new System.Random(1);
        while (AwaitChoice() is { } step)
        {
            var demanded = Mirror.GetSelectionFilterForActivePlayer().GetAttribute(CoreAttributes.FilterSelectionStepTwo).Value;
            var cards = step.AvailableSelections;
            // A demand comes first, then a forced choice gets a random card. A choice that isn't
            // forced is passed over about half the time, by advancing with nothing selected.
            if (demanded is not null && demanded != EntityID.Empty)
                step.Select(demanded);
            else if (step.Forced || random.Next(2) == 0)
                step.Select(cards[random.Next(cards.Count)]);
            step.Root.Advance();
        }
        check.CompareAtRest();
    }

    /// <summary>None once the game is over.</summary>
    private EntityListTargetNode? AwaitChoice()
    {
        // Waiting for the consumer to be idle as well keeps the next answer, or the final
        // comparison, from coming before the table has played all messages.
        Host.RunUntil(() => Consumer.IsIdle && (Choices.CurrentChoice is not null || Messages.GameCompletedRcvd), seconds: 60);
        return (EntityListTargetNode?)Choices.CurrentChoice;
    }
}

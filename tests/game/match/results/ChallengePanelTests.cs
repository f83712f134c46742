/*
 * Checks the panel that shows a challenge's rules and progress during play. The tests change the
 * setup of a small deal before the match starts, play on, and read the last label on the panel.
 * Where a value changes during play, a callback samples it while the game waits.
 */
using Stage;
using Tricks.Matches;
using tricks.match;
using tricks.vesk.enums;

namespace Tests.Results;

public class ChallengePanelTests : ResultsTest
{
    private static ChallengeInfoRenderer? Panel => Scenes.Find<ChallengeInfoRenderer>();

    [TestCase("Solo", "In the game", null)]
    [TestCase("Challenge", "In the<br>game", "In the\ngame")]
    [TestCase("Challenge", "", "Rules")]
    public void Only_a_challenge_shows_its_rules(string kind, string inGame, string? shown)
    {
        var setup = ThreeTricks(matchType: kind);
        (setup.rulesDescription, setup.rulesDescriptionInGame) = ("menu.rules", inGame);

        StartAtChoice(setup);

        // The rules are the panel's last label. Without a panel the result is null, which is what
        // a Solo game expects. An empty in-game text falls back to the text behind "menu.rules".
        Assert.That(Panel is { } panel ? WordsOn(panel)[^1] : null, Is.EqualTo(shown));
    }

    [Test]
    public void A_Treasure_counts_once_from_its_trick_into_the_next_round()
    {
        var setup = ThreeTricks(matchType: "Challenge");
        (setup.scenarioName, setup.rulesDescriptionInGame) = ("Challenge11", "{0}");
        Game.Start(setup);
        Animate();

        List<string> counts = [];
        Game.WhileWaiting = _ =>
        {
            counts.Add(WordsOn(Panel!)[^1]);
            // The total reads 7 only once 6 points and 1 Treasure are counted, so the summary
            // stays open until then.
            if (Scenes.Find<RoundSummary>() is { localPlayerTotalPoints.Text: "7" } summary)
                summary.Event_Next();
        };
        Game.Play(choices: 2);

        // Runs of equal readings shrink to one: 0, 0, 1, 1 becomes 0, 1. A Treasure counted twice,
        // or a reset in round 2, would add an entry.
        Assert.That(counts.Where((count, frame) => frame == 0 || count != counts[frame - 1]), Is.EqualTo(["0", "1"]));
        Assert.That(Game.Rules.RoundNumber(), Is.EqualTo(2));
    }

    [Test]
    public void A_humble_round_that_the_win_needs_is_ticked_off()
    {
        var setup = ThreeTricks(matchType: "Challenge");
        setup.tricksPlayers![0].winCondition = TricksWinCondition.AlsoNeedOneHumbleRound;
        StartAtChoice(setup);
        Assert.That(WordsOn(Panel!)[^1], Is.EqualTo("Humble round:<br>not yet"));

        Game.Play(choices: 2);
        Assert.That((Game.Rules.RoundNumber(), WordsOn(Panel!)[^1]), Is.EqualTo((2, "Humble round:<br>done")));
    }

    [Test]
    public void Long_rules_lie_beside_a_full_hand()
    {
        var setup = Solo();
        setup.gameType = "Challenge";
        setup.rulesDescription = "Each player starts the round with a Witch in hand. A lone Witch is trump, so whoever plays hers second decides the trick.";
        StartAtChoice(setup);

        ExpectToFit(Panel!, "challenge");
    }
}

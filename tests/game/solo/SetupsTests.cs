/*
 * Checks the whole catalogue of offline games and then plays each of them to its end. The first
 * half compares names, ids, texts, prerequisites and opponents of the set-ups; the second starts
 * them one after another in the same running game, so what one leaves behind could disturb the
 * next. Lists are compared exactly and in order, so a set-up that is added, removed or moved must
 * be entered here too.
 */
using ravirorade.data;
using ravirorade.menus;
using ravirorade.vesk.data;
using Tricks.Solo;
using tricks.vesk;
using Vesk.utils.localization;
using zyv.core;

namespace Tests;

public sealed class SetupsTests : MatchTest
{
    /// <summary>
    /// The order matters: the set-ups are gathered kind by kind, and the expected names and ids
    /// below follow it.
    /// </summary>
    private static readonly string[] Kinds = [ZOVMatchTypes.SoloType, ZOVMatchTypes.PassAndPlayType, ZOVMatchTypes.TutorialType, ZOVMatchTypes.ChallengeType];

    [Test]
    public void The_catalogue_is_whole_and_each_of_its_games_plays_to_the_end()
    {
        var all = Kinds.SelectMany(Finder.FindOrThrow<OfflineMatchesManager>().GetOfflineMatchesOfType).Cast<TricksMatchInitData>().ToList();
        var challenges = all.FindAll(setup => setup.gameType == ZOVMatchTypes.ChallengeType);

        // Challenge numbers have at least two digits: 7 gives the name "Challenge07" and an id
        // that ends in "c007".
        Assert.That(all.Select(setup => setup.scenarioName),
            Is.EqualTo(["Solo", "PassAndPlay", "tutorial.name", .. ChallengesTest.All.Select(number => $"Challenge{number:00}")]));
        Assert.That(all.Select(setup => $"{setup.gameID}"[^4..]), Is.EqualTo(["7f01", "7f02", "7f03", .. ChallengesTest.All.Select(number => $"c0{number:00}")]),
            "Players' saves are filed under these ids.");
        Assert.That(challenges.Select(setup => (setup.category, ChallengeDifficultyData.Of(setup))), Is.Unique);
        // In a fresh game just one challenge is open, the one with which the ladder begins.
        Assert.That(challenges.Where(setup => !ProgressionData.Of(setup).Locked).Select(setup => $"{setup.gameID}"), Is.EqualTo([ChallengeLadder.FirstGameID]));

        foreach (var (index, challenge) in challenges.Index())
        {
            string?[] keys = [challenge.category, challenge.description, challenge.rulesDescription, challenge.rulesDescriptionInGame];
            // These fields hold keys for the translated texts, so a key without a text would reach
            // the player as it stands.
            Assert.That(keys.Where(key => !L.Has(key!)), Is.Empty);
            // A challenge may ask only for ones before it in the list. So the first can ask for
            // none, and no two can wait for each other.
            Assert.That(challenge.clientMatchOptions!.PrerequisiteScenarios, Is.SubsetOf(challenges[..index].Select(setup => setup.scenarioName)));
            Assert.That(challenge.victoryScore, Is.AnyOf(16, 21, 35));
            Assert.That(challenge.tricksPlayers![1].aiLevel, Is.Positive, "A win over an opponent that plays at random is none.");
            Assert.That(() => ChallengePicture.PortraitOf(challenge.clientMatchOptions.ScenarioImage!), Throws.Nothing);
        }

        foreach (var setup in all)
        {
            // As the set-up screen does, so that two people don't share an account.
            var seated = new SerializedMatchComponent(setup);
            if (setup.players[1] is { isHuman: true } second)
                seated.ConfigurePlayer(1, aiLevel: -1, second.name);
            // A fixed seed, like the one for the moves below, so that a failing game can be played
            // again in the same way.
            seated.Match.randomSeed = 1;

            Game.Start((TricksMatchInitData)seated.Match);
            Game.Play(random: setup.gameType == ZOVMatchTypes.TutorialType ? null : new Random(1));
            // Some games leave the table by themselves when they end; one that is still there must
            // be over by its rules, and is left so that the next can start.
            Assert.That(!Game.IsAtTable || Game.Rules.IsGameOver(), setup.scenarioName);
            if (Game.IsAtTable)
                Game.Leave();
            // Checked inside the loop, so that a failure names the set-up it came from.
            Assert.That(Game.TakeErrors(), Is.Empty, setup.scenarioName);
        }
    }
}

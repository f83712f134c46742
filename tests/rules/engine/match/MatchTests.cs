/*
 * Tests the basics of a match: the kind derived from its options, its random numbers, and the
 * copying of its set-up data. The options are plain strings compared by exact spelling. Random
 * draws have to agree with the class library for the same seed, so that a seed determines a game.
 * A copied set-up keeps game and account identities but takes a new seed.
 */
using Vesk;
using Vesk.utils.ids;

namespace Tests.Matches;

public class MatchTests
{
    /// <summary>
    /// Without an option the type reads "Unknown" yet the match counts as solo, and a challenge
    /// counts as a campaign. The lower-case "friend" is kept as the type but matches no kind.
    /// </summary>
    [TestCase(null, "Unknown", "Solo")]
    [TestCase("Solo", "Solo", "Solo")]
    [TestCase("Challenge", "Challenge", "Campaign")]
    [TestCase("PassAndPlay", "PassAndPlay", "PassAndPlay")]
    [TestCase("friend", "friend", "")]
    public void The_match_type_tells_the_kind(string? option, string type, string kind)
    {
        var match = new TestMatch();
        if (option is not null)
            match.GameOptions!["matchType"] = option;
        var kinds = new (string, bool)[]
        {
            ("Tutorial", match.IsTutorial), ("PassAndPlay", match.IsPassAndPlay), ("Solo", match.IsSolo),
            ("Friend", match.IsFriend), ("Live", match.IsLive), ("Campaign", match.IsCampaign),
        };

        Assert.That(match.MatchType, Is.EqualTo(type));
        // Joining all kinds that hold also catches a match that counts as two at once.
        Assert.That(string.Join(' ', kinds.Where(each => each.Item2).Select(each => each.Item1)), Is.EqualTo(kind));
    }

    [TestCase("True", true)]
    [TestCase("true", false)]
    public void Only_the_exact_word_makes_a_match_turn_by_turn(string option, bool expected)
    {
        var match = new TestMatch();
        match.GameOptions!["isPBM"] = option;
        Assert.That(match.IsPBM, Is.EqualTo(expected));
    }

    [Test]
    public void The_rules_draw_like_the_class_library()
    {
        var (match, library) = (new TestMatch(42), new Random(42));
        // Both sides make the same calls in the same order, as each draw moves its generator on.
        int[] drawn = [match.Random.Next(), match.Random.Next(7), match.Random.Next(3, 9)];
        int[] expected = [library.Next(), library.Next(7), library.Next(3, 9)];

        Assert.That(drawn, Is.EqualTo(expected));
        // Three draws from Random have gone before, yet this is still the first number for seed
        // 42: the two generators share the seed but not their position.
        Assert.That(match.SelectionRandom.Next(), Is.EqualTo(new Random(42).Next()));
    }

    /// <summary>
    /// Nothing repeats while the supply lasts. Beyond that, 5 wanted of 3 gives 6 elements with 3
    /// distinct ones, and an empty supply gives none instead of failing.
    /// </summary>
    [TestCase(2, 3, 2)]
    [TestCase(5, 3, 6)]
    [TestCase(0, 3, 0)]
    [TestCase(3, 0, 0)]
    public void Elements_come_without_repeats_until_all_are_taken(int wanted, int available, int given)
    {
        var elements = new VeskRandom(1).Elements(wanted, [.. Enumerable.Range(0, available)]).ToList();
        Assert.That(elements, Has.Count.EqualTo(given));
        Assert.That(elements.Distinct().Count(), Is.EqualTo(Math.Min(given, available)));
    }

    [Test]
    public void A_copied_set_up_shares_no_list_and_has_a_seed_of_its_own()
    {
        var original = new MatchInitData(new GameID()) { randomSeed = 42 };
        original.AddOption("matchType", "Solo");
        original.AddPlayer(new PlayerMatchInitData("Ann"));
        original.AddPlayer(new PlayerMatchInitData(2, null, "Computer"));

        var copy = original.Clone();
        // The copy is changed after cloning; a shared option table or player object would carry
        // the change into the original.
        copy.AddOption("matchType", "Live");
        copy.players[0].name = "Bob";

        Assert.That((copy.gameID, copy.randomSeed == 42), Is.EqualTo((original.gameID, false)));
        Assert.That((original.ValueForOption("matchType", ""), original.players[0].name), Is.EqualTo(("Solo", "Ann")));
        Assert.That((copy.GetHumanAccountIDs().Single(), copy.GetAIAccountIDs().Single()),
            Is.EqualTo((original.players[0].accountID, original.players[1].accountID)));
    }
}

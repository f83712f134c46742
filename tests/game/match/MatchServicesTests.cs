/*
 * Plays a seeded game for five choices, leaves it and resumes it from its save, while one
 * MirrorCheck compares throughout and must find no disagreement.
 */
using tricks.vesk.enums;

namespace Tests;

public sealed class MatchServicesTests : MatchTest
{
    [Test]
    public void At_the_real_table_the_mirror_follows_a_game_that_is_left_and_resumed([Values] bool isForTwo)
    {
        var check = new MirrorCheck();
        var setup = isForTwo ? ForTwo() : Solo();
        (setup.DeckType, setup.victoryScore) = (TricksDeckType.GiftsReplaceTreasures, 8);

        Game.Start(setup);
        Game.Play(choices: 5, new Random(1));
        check.CompareAtRest();
        check.LetGo();
        Game.Leave();
        var beforeLeaving = check.Comparisons;

        Game.Start(isForTwo ? ForTwo() : Solo());
        Game.Play(random: new Random(2));

        Assert.That(check.Disagreement, Is.Null);
        Assert.That(beforeLeaving, Is.GreaterThan(50));
        // The count runs on across the break, so this margin shows that comparing went on after
        // the resume.
        Assert.That(check.Comparisons, Is.GreaterThan(beforeLeaving + 100));
    }
}

/*
 * Plays whole rounds for two people on one device while an Onlooker examines each frame for a hand
 * shown to the wrong person. PlayIntoSecondRound answers at random from a fixed seed and calls
 * back after each choice of the first round, which lets the second test restart the game there.
 */
using tricks.vesk;
using tricks.vesk.enums;

namespace Tests.HandOver;

public class HandCoverTests : MatchTest
{
    [TestCase(Means.Clicks, false)]
    [TestCase(Means.Keys, true)]
    public void Nobody_ever_sees_the_other_hand_nor_any_between_rounds(Means means, bool skipsAnimations)
    {
        Host.SkipsAnimations = skipsAnimations;
        // Attached before the start, so that the first frames of the table are examined too.
        var onlooker = Onlooker.Of(Game);
        Game.Start(WithGifts());

        var answered = PlayIntoSecondRound(new InputPlayer(Game, means), afterEachChoice: () => { });

        Assert.That(onlooker.Leaks, Is.Empty);
        Assert.That(answered, Does.Contain(TricksPickerKinds.ChooseGiftForOther));
        // Without faces or a summary on screen an empty list of leaks would prove nothing, so both
        // must have been seen.
        Assert.That(new[] { onlooker.FramesWithFaces, onlooker.FramesOfSummary }, Has.All.Positive);
    }

    [Test]
    public void Nor_when_the_game_is_resumed_at_every_save_of_a_round()
    {
        List<Onlooker> onlookers = [Onlooker.Of(Game)];
        Game.Start(WithGifts());
        var player = new InputPlayer(Game, Means.Clicks);

        var answered = PlayIntoSecondRound(player, afterEachChoice: () =>
        {
            // Gifts aren't saved: the game would go back to the playing of their card, again and again.
            if (Game.Choice!.Kind == TricksPickerKinds.ChooseGiftForOther)
                return;
            Game.Restart();
            // Each run gets its own onlooker, added between the restart and the new start so that
            // it misses no frame of the resumed table.
            onlookers.Add(Onlooker.Of(Game));
            Game.Start(WithGifts());
            player.RunToChoice();
        });

        Assert.That(onlookers.SelectMany(onlooker => onlooker.Leaks), Is.Empty);
        Assert.That(answered, Does.Contain(TricksPickerKinds.ChooseGiftForOther));
        Assert.That(onlookers.Select(onlooker => onlooker.FramesWithFaces), Has.All.Positive);
    }

    private static TricksMatchInitData WithGifts()
    {
        var setup = ForTwo(seed: 3);
        setup.DeckType = TricksDeckType.GiftsReplaceTreasures;
        return setup;
    }

    private List<string> PlayIntoSecondRound(InputPlayer player, Action afterEachChoice)
    {
        var random = new Random(1);
        List<string> answered = [];
        while (Game.Rules.RoundNumber() == 1)
        {
            answered.AddRange(player.Play(random, choices: 1));
            afterEachChoice();
        }
        // Two choices beyond the end of the first round make sure that the summary and the new
        // deal have been passed.
        answered.AddRange(player.Play(random, choices: 2));
        return answered;
    }
}

using tricks.vesk;
using tricks.vesk.enums;

namespace Tests.Playing;

public class WholeGamesTests : MatchTest
{
    [Test]
    public void A_whole_game_with_every_power_is_played_by([Values] Means means)
    {
        var setup = Solo(seed: 3);
        setup.DeckType = TricksDeckType.GiftsReplaceTreasures;
        Game.Start(setup);

        var answered = new InputPlayer(Game, means).Play(new Random(1));

        Assert.That(Game.HasEnded);
        Assert.That(answered.Distinct(), Is.EquivalentTo(new[]
        {
            TricksPickerKinds.PickLeadCard, TricksPickerKinds.PickFollowCard, TricksPickerKinds.ReturnCardToDeckBottom,
            TricksPickerKinds.ChooseGiftForOther, TricksPickerKinds.MayExchangeWithDecree, $"{TricksPickerKinds.MayExchangeWithDecree} declined",
        }));
    }
}

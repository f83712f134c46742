/*
 * Plays matches to the end or over many turns with different kinds of input and checks what a
 * player meets on the way. InputPlayer answers the choices, while Game.WhileWaiting runs in
 * between, dismissing prompts and collecting or checking what is on the table. The seeds of the
 * deal and of the answers fix the course of a game, so changing either can lose a power or a kind
 * of choice that a test expects.
 */
using Stage;
using Tricks.Table;
using tricks.match;
using tricks.vesk;
using tricks.vesk.enums;
using zyv.core.match.data;

namespace Tests.Playing;

public class WholeGamesTests : MatchTest
{
    [Test]
    public void A_whole_game_with_every_power_is_played_by([Values] Means means)
    {
        var setup = Solo(seed: 3);
        setup.DeckType = TricksDeckType.GiftsReplaceTreasures;
        Game.Start(setup);
        var ownPlace = ((TricksEntities)EntitiesProvider.Find().Entities).GetLocalPlayer().GetOne<PlayerData>().PlayArea;
        HashSet<string?> powers = [];
        Game.WhileWaiting = game =>
        {
            game.DismissPrompts();
            // The set takes whatever name a card has, null included; the superset check below
            // needs only the six powers.
            powers.UnionWith(ownPlace.Children.Select(card => card.GetOne<CardData>().SpecialCardName));
        };

        var player = new InputPlayer(Game, means);
        var answered = player.Play(new Random(1));
        player.ConfirmSummary();

        Game.RunUntil(() => Game.IsInMenus);
        Assert.That(powers, Is.SupersetOf(new[] { "Swan", "Quorl", "Woodcutter", "Gift", "Witch", "Monarch" }));
        // Exact apart from order: a kind of choice that is not listed fails as well as a missing
        // one.
        Assert.That(answered.Distinct(), Is.EquivalentTo(new[]
        {
            TricksPickerKinds.PickLeadCard, TricksPickerKinds.PickFollowCard, TricksPickerKinds.ReturnCardToDeckBottom,
            TricksPickerKinds.ChooseGiftForOther, TricksPickerKinds.MayExchangeWithDecree, $"{TricksPickerKinds.MayExchangeWithDecree} declined",
        }));
    }

    [Test]
    public void A_Treasure_is_played_and_its_point_reaches_the_plate_within_the_round([Values] Means means)
    {
        Game.Start(TricksTable.Deal("K7 K8 K10", "B2 B4 B6", "M6", people: 1));
        var player = new InputPlayer(Game, means);
        player.RunToChoice();
        var points = Scenes.Find<TableLook>()!.PlateOf(TableSide.You).Points;
        Assert.That(points.Text, Is.EqualTo("0"));

        // The computer can neither follow K7 nor play the decree's suit, so K7 wins the trick and
        // its point. Two cards are then left to lead.
        player.Answer(Game.Choice!.AvailableSelections.Single(card => Cards.Text(Game.Rules.Entities[card]) == "K7"));
        player.RunToChoice();

        Assert.That((points.Text, Game.Choice!.AvailableSelections.Count), Is.EqualTo(("1", 2)));
    }

    [Test]
    public void At_full_length_of_every_motion_the_prompt_never_speaks_of_the_opponent_while_the_player_is_asked([Values(Means.Drags, Means.Keys)] Means means)
    {
        var setup = Solo(seed: 3);
        setup.DeckType = TricksDeckType.GiftsReplaceTreasures;
        Host.SkipsAnimations = false;
        Game.Start(setup);
        var prompt = Scenes.Find<TableLook>()!.Prompt;
        Game.WhileWaiting = game =>
        {
            game.DismissPrompts();
            Assert.That(game.Choice is not null && prompt.Text.StartsWith("Your opponent"), Is.False);
        };

        Assert.That(new InputPlayer(Game, means).Play(new Random(1), choices: 30), Has.Count.EqualTo(30));
    }
}

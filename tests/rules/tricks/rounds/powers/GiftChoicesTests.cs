/*
 * Checks the exchange of Gifts that a seven sets off when Gifts replace Treasures. Both players
 * first choose a card, which is kept as ChosenGift, and the cards change hands after both choices
 * are known. This happens before the trick goes on, so after a led seven the other player gives a
 * card first and follows afterwards. The order of the questions depends on whether the players
 * share a device.
 */
using tricks.vesk;
using tricks.vesk.enums;
using Vesk.actions;

namespace Tests.Rounds;

public class GiftChoicesTests
{
    private static TricksTable Table(string ann, string bob, string matchType = "Live") =>
        new TricksTable(TricksTable.Deal(ann, bob, matchType: matchType, deckType: TricksDeckType.GiftsReplaceTreasures), saves: true).Start();

    private static IEnumerable<string> QuestionsAndPasses(TricksTable table) =>
        table.Lines().Where(line => line.StartsWith("pass") || line.Contains(": Choose") || line.Contains(": Pick"));

    [Test]
    public void Both_choose_before_either_card_moves_the_last_seat_first()
    {
        // M4 and B4 are the two Gifts, not cards played to the trick: Bob is still offered all
        // four of his cards after K7 was led.
        var table = Table("K7 B4 M2 M8", "B2 B6 B8 M4").FromNowOn().Play("K7 M4 B4");

        // Bob chooses first, but Ann's card moves first. Each ChosenGift is cleared after its card
        // has arrived, so it cannot count for a later Gift.
        Assert.That(table.Lines().SkipWhile(line => !line.Contains("MakeGiftChoice")).Skip(1).Take(12), Is.EqualTo(
        [
            "to Bob: ChooseGiftForOther [B2 B6 B8 M4], DragTarget = Deck",
            "to Bob: SelectionFinished",
            "Bob ChosenGift = M4",
            "to Ann: ChooseGiftForOther [M2 M8 B4], DragTarget = Deck",
            "to Ann: SelectionFinished",
            "Ann ChosenGift = B4",
            "B4 to Bob.Hand 1",
            "TransformCard at B4",
            "Ann loses ChosenGift",
            "M4 to Ann.Hand 1",
            "TransformCard at M4",
            "Bob loses ChosenGift",
        ]));
    }

    [Test]
    public void On_one_device_its_player_chooses_first_and_gets_the_device_back_for_the_next_lead()
    {
        // Bob has the device when his K7 sets off the Gift, so he is asked at once. He also wins
        // the trick, so the device has to return to him for the next lead.
        var table = Table("K2 B2 B4", "K7 M2 M4", "PassAndPlay").Play("K2").FromNowOn().Play("K7 M2 B2");

        Assert.That(QuestionsAndPasses(table), Is.EqualTo(
        [
            "to Bob: ChooseGiftForOther [M2 M4], DragTarget = Deck",
            "pass to Ann",
            "to Ann: ChooseGiftForOther [B2 B4], DragTarget = Deck",
            "pass to Bob",
            "to Bob: PickLeadCard [M4 B2]",
        ]));
        Assert.That(table.Second.Points(), Is.Zero, "A Gift is no Treasure.");
    }

    [Test]
    public void A_single_card_is_given_without_a_question()
    {
        var table = Table("K7 B2", "M2 M4").Play("K7 M4");

        // Bob has two cards and is asked, while Ann's B2 goes over by itself. The follow card is
        // requested only after that.
        Assert.That((Cards.In(table.First.Hand), Cards.In(table.Second.Hand)), Is.EqualTo(("M4", "M2 B2")));
        Assert.That(table.Request!.TargetType, Is.EqualTo(TricksPickerKinds.PickFollowCard));
    }

    /// <summary>
    /// K7 is led as the last card, so Ann has nothing left to give.
    /// </summary>
    [Test]
    public void As_the_last_card_it_does_nothing() => Assert.That(Table("K7 K8", "B2 B4").Play("K8 B2").Lines(), Has.None.Contains("Gift"));

    [Test]
    public void A_state_from_between_the_two_choices_asks_only_who_has_not_chosen()
    {
        // Stops after Bob's choice of M4, while Ann still has to decide between M2 and B4.
        var table = Table("K7 B4 M2", "B2 B6 M4").Play("K7 M4");
        // A copy leaves the save of the running match as it is. No save is made for the choice of
        // a Gift, so the state in between is serialized by hand.
        var save = table.Match.SaveData!.DeepCopy();
        save.currentState = new SerializeGameState(table.Match.Playmat, table.Match.Accounts, table.Match).GetState();

        // B4 is Ann's choice. If Bob were asked again, this answer would go to the wrong question.
        var resumed = new TricksTable(table.Resuming(save)).Start().Play("B4");

        Assert.That((Cards.In(resumed.First.Hand), Cards.In(resumed.Second.Hand)), Is.EqualTo(("M2 M4", "B2 B4 B6")));
    }
}

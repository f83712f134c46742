/*
 * Tests the actions that change attributes and move, add, draw, swap or destroy entities, together
 * with what the players are told of it. A test lays entities on a TestMatch, plays actions on them
 * and compares the resulting state, the recorded messages or both. Lay itself leaves no message
 * there, so what a test finds comes from the actions it played. Messages feeds one parameterized
 * test with attributes of different value types.
 */
using Vesk.actions;
using Vesk.attributes;
using Vesk.entities;
using Vesk.json;
using Vesk.messages;
using Vesk.reactions;
using Vesk.utils.ids;
using Vesk.utils.localization;

namespace Tests.Changes;

public class ChangeTests
{
    private TestMatch match = null!;
    private Entity card = null!;

    [SetUp]
    public void MakeMatch()
    {
        match = new TestMatch();
        card = match.Lay("Card");
    }

    [Test]
    public void A_change_is_told_even_if_the_value_stays()
    {
        // In both messages OriginalValue equals the 7 just set, also in the first, where the card
        // had no Points before.
        match.Play([new ChangeAttribute<int?>(JYAttributes.Points, 7, match).Targeting(card), new ChangeAttribute<int?>(JYAttributes.Points, 7, match).Targeting(card)]);

        Assert.That(match.SentOf<AttributeModified>().Select(told => (told.EntityID, told.Attribute!.Value, told.Attribute.OriginalValue)),
            Is.EqualTo(new[] { (card.EntityID, (object)7, (object)7), (card.EntityID, 7, 7) }));
    }

    [Test]
    public void A_change_to_none_is_told_as_a_removal()
    {
        // The message carries the attribute's key, as there is no value left to send.
        match.Play(new ChangeAttribute<int?>(JYAttributes.Points, null, match), card);

        Assert.That(match.SentOf<AttributeRemoved>().Single().AttrDefKey, Is.EqualTo(JYAttributes.Points.Key));
    }

    [Test]
    public void Numbers_lists_and_maps_grow_without_a_change_to_what_others_hold()
    {
        var (list, map) = (new List<int> { 1, 2 }, new Dictionary<int, int> { [1] = 10 });
        card.SetAttribute(JYAttributes.LogIndices, list);
        card.SetAttribute(JYAttributes.ChallengeProgress, map);

        // Step by step: Points go from unset, counted as 0, to 2 and then -3; the list goes from
        // 1, 2 to 1, 2, 4 and then 2, 4; the map gains 20 at key 2, and the 10 at key 1 becomes
        // 11.
        match.Play([
            new ModifyAttribute(JYAttributes.Points, 2, match).Targeting(card),
            new ModifyAttribute(JYAttributes.Points, -5, match).Targeting(card),
            new AddToIntListAttribute(JYAttributes.LogIndices, 4, match).Targeting(card),
            new RemoveFirstFromListAttribute<int>(JYAttributes.LogIndices, 1, match).Targeting(card),
            UpdateDictAttribute<int, int>.SetAtKey(JYAttributes.ChallengeProgress, 2, 20, match).Targeting(card),
            new UpdateDictAttribute<int, int>(JYAttributes.ChallengeProgress, 1, () => 0, count => count + 1, match).Targeting(card),
        ]);

        Assert.That(card.GetAttributeValue(JYAttributes.Points, 0), Is.EqualTo(-3));
        Assert.That(card.GetAttributeValue(JYAttributes.LogIndices, null), Is.EqualTo([2, 4]));
        Assert.That(card.GetAttributeValue(JYAttributes.ChallengeProgress, null), Is.EqualTo(new Dictionary<int, int> { [1] = 11, [2] = 20 }));
        // The map held by the test still has its one entry; had key 2 been written into it, it
        // would have two.
        Assert.That((list.Count, map.Count), Is.EqualTo((2, 1)));
    }

    [Test]
    public void A_player_gets_one_reaction_after_another()
    {
        var player = match.Seat();
        var (first, second) = (new OpponentReaction { Amount = 1 }, new OpponentReaction { Amount = 2 });
        // The second reaction must join the first in the list, not replace it, and each addition
        // sends its own message for the player.
        match.Play([new AddReaction(player, first, match), new AddReaction(player, second, match)]);

        Assert.That(player.GetAttributeValue(JYAttributes.Reactions, null), Is.EqualTo([first, second]));
        Assert.That(match.SentOf<AttributeModified>().Select(told => told.EntityID), Is.EqualTo([player.EntityID, player.EntityID]));
    }

    [Test]
    public void Rules_without_an_audience_change_the_same_and_say_nothing()
    {
        var silent = new TestMatch(listens: false);
        var (pile, other) = (silent.Lay("Pile"), silent.Lay("Other"));
        silent.Play([
            new ModifyAttribute(JYAttributes.Points, 2, silent).Targeting(pile),
            new Move(pile, silent).Targeting(other),
            new AddEntity(silent).Targeting(pile),
        ]);

        Assert.That((pile.GetAttributeValue(JYAttributes.Points, 0), other.Parent), Is.EqualTo((2, pile)));
        Assert.That(silent.Sent, Is.Empty);
    }

    /// <summary>
    /// NUnit reads this source before SetUp has made a match, so each case carries a function that
    /// builds its change once a match exists, next to the attribute expected in the message.
    /// </summary>
    private static IEnumerable<TestCaseData> Messages()
    {
        var id = new EntityID();
        yield return Case(JYAttributes.Points, 3);
        yield return Case(JYAttributes.LogIndices, [1, 2]);
        yield return Case(JYAttributes.NeighborEntities, [id]);
        yield return Case(JYAttributes.ChallengeProgress, new Dictionary<int, int> { [1] = 2 });
        yield return Case(JYAttributes.Name, new LocalizableText("cards.swan.name"));
        yield return Case(CoreAttributes.AnimationSourceOverrides, new Dictionary<EntityID, EntityID> { [id] = id });
        yield return Case(JYAttributes.Reactions, [new OpponentReaction(id, id, 2, id)]);

        // T is fixed by the attribute, so the collection expressions above get their type from it.
        static TestCaseData Case<T>(AttributeDefinition<T> attribute, T value) => new TestCaseData(
            (TestMatch match) => new ChangeAttribute<T>(attribute, value, match), attribute.Factory(value)).SetArgDisplayNames(typeof(T).Name);
    }

    [TestCaseSource(nameof(Messages))]
    public void The_players_get_a_copy_as_json_would_make_it(Func<TestMatch, Action> change, IAttribute attribute)
    {
        match.Play(change(match), card);

        var told = match.SentOf<AttributeModified>().Single();
        var original = new AttributeModified { GameID = match.GameID, EntityID = card.EntityID, Attribute = attribute };
        Assert.That(JSON.ToJSON(told), Is.EqualTo(JSON.ToJSON(original)));
        // Equal JSON doesn't rule out a shared list or map, so collections are checked for
        // identity as well; through a shared one, a later change could show up in a message
        // already sent.
        if (attribute.Value is System.Collections.ICollection collection)
            Assert.That(told.Attribute!.Value, Is.Not.SameAs(collection));
    }

    // The order within the pile and, after the bar, what the players were told: card, then position.
    [TestCase("a", "c", "cba|a2 c0")]
    [TestCase("c", "a", "cba|a2 c0")]
    [TestCase("a", "b", "bac|a1 b0")]
    [TestCase("b", "b", "abc|")]
    public void Two_cards_of_a_pile_change_places(string first, string second, string expected)
    {
        var pile = match.Lay("Pile");
        foreach (var name in "abc")
            match.Lay(name.ToString(), pile);

        // From abc, swapping a and c moves a to 2 and c to 0. Naming them the other way round
        // gives the same messages in the same order, and swapping b with itself sends none.
        match.Play(new Swap(pile.GetChild(first)!, pile.GetChild(second)!, match));

        var moves = match.SentOf<EntityMoved>().Select(move => $"{match.Entities[move.EntityID!].Name}{move.PositionInParent}");
        Assert.That($"{string.Concat(pile.Children.Select(each => each.Name))}|{string.Join(' ', moves)}", Is.EqualTo(expected));
    }

    [Test]
    public void A_draw_takes_the_top_card_and_an_empty_pile_gives_none()
    {
        var (from, to) = (match.Lay("From"), match.Lay("To"));
        match.Lay("a", from);
        match.Lay("b", from);

        // Position 0 is the top: a is drawn first, then b. The third draw finds the pile empty and
        // must neither fail nor send a move.
        match.Play([new DrawCard(from, to, match), new DrawCard(from, to, match), new DrawCard(from, to, match)]);

        Assert.That(to.Children.Select(each => each.Name), Is.EqualTo(["a", "b"]));
        Assert.That(match.SentOf<EntityMoved>().Select(move => move.PositionInParent), Is.EqualTo([0, 1]));
    }

    [Test]
    public void A_new_pile_is_announced_before_its_cards_and_a_destroyed_one_leaves_them()
    {
        var pile = match.Lay("Pile");
        var below = match.Lay("a", pile);

        match.Play([new AddEntity(match).Targeting(pile), new DestroyEntity(match).Targeting(pile)]);

        // The text of a message starts with its kind in brackets, so cutting at the first closing
        // bracket leaves just that.
        Assert.That(match.Sent.Select(sent => sent.Message.ToString()!.Split(']')[0]),
            Is.EqualTo(["[EntityAdded", "[EntityIntroduced", "[EntityAdded", "[EntityIntroduced", "[EntityDestroyed"]));
        // The pile leaves match.Entities, while its card stays registered.
        Assert.That((match.Entities.ContainsKey(pile.EntityID), match.Entities.ContainsKey(below.EntityID)), Is.EqualTo((false, true)));
    }
}

/*
 * Covers Entity, the node of the tree that a match is made of, along with its factories,
 * archetypes, shuffling and named kinds. PileOf lays a pile of named cards under the playmat, and
 * Names reads the order back as one string. The tests move, save or rebuild parts of that tree and
 * check that parents and children still agree. Moves that are refused must leave the tree as it
 * was.
 */
using Utils;
using Vesk.actions;
using vesk.archetypes;
using Vesk.attributes;
using Vesk.entities;
using Vesk.messages;
using Vesk.utils.localization;

namespace Tests.Entities;

public class EntityTests
{
    private TestMatch match = null!;

    [SetUp]
    public void MakeMatch() => match = new TestMatch();

    private Entity PileOf(params string[] cards)
    {
        var pile = match.Lay("Pile");
        foreach (var card in cards)
            match.Lay(card, pile);
        return pile;
    }

    private static string Names(Entity pile) => string.Concat(pile.Children.Select(card => card.Name));

    /// <summary>
    /// The position is where the entity ends up once it has been taken out. Moving a to 2 leaves b
    /// and c, and a goes behind them, giving "bca".
    /// </summary>
    [TestCase("b", 0, "bac")]
    [TestCase("a", 2, "bca")]
    [TestCase("a", 1, "bac")]
    [TestCase("c", 2, "abc")]
    public void A_position_counts_without_the_moved_entity(string card, int position, string expected)
    {
        var pile = PileOf("a", "b", "c");
        pile.GetChild(card)!.MoveTo(pile, position);

        Assert.That(Names(pile), Is.EqualTo(expected));
    }

    /// <summary>
    /// Without the moved card two are left, so 0 to 2 are valid and 3 is already outside.
    /// </summary>
    [TestCase(-1)]
    [TestCase(3)]
    public void A_position_outside_changes_nothing(int position)
    {
        var pile = PileOf("a", "b", "c");

        Assert.That(() => pile.ChildAt(0).MoveTo(pile, position), Throws.InstanceOf<ArgumentOutOfRangeException>());
        // The card must still be in its place after the exception, so a move may not take it out
        // before the position is known to be good.
        Assert.That(Names(pile), Is.EqualTo("abc"));
    }

    [Test]
    public void A_factory_makes_new_and_saved_entities_by_their_key()
    {
        var (player, pile, factory) = (match.Seat(), PileOf("a"), new Cards());
        var made = factory.CreateEntity(7, match, player, pile);
        // The saved entity gets the pile as its parent but isn't added to the pile's children. The
        // names are read after this line and are still "a7", with 7 there once.
        var saved = factory.CreateDeserializedEntity(7, made.Serialize(), match, pile);

        Assert.That((Names(pile), made.OwningPlayer), Is.EqualTo(("a7", player)));
        Assert.That((saved.EntityID, saved.Parent), Is.EqualTo((made.EntityID, pile)));
        Assert.That((factory.HasEntry(7), factory.HasEntry(8)), Is.EqualTo((true, false)));
    }

    [Test]
    public void Nothing_lies_below_itself()
    {
        var pile = PileOf("a");

        Assert.That(() => pile.MoveTo(pile.ChildAt(0)), Throws.InvalidOperationException);
        Assert.That(() => pile.MoveTo(pile), Throws.InvalidOperationException);
        // The pile is still under the playmat after both refused moves.
        Assert.That(pile.Parent, Is.SameAs(match.Playmat));
    }

    [Test]
    public void A_tree_is_walked_from_the_top_and_rebuilt_as_it_was()
    {
        var pile = PileOf("a", "b");
        match.Lay("c", pile.ChildAt(0)).SetAttribute(JYAttributes.Points, 3);
        var saved = match.Playmat.Serialize();

        var copy = new TestMatch();
        // The tree is rebuilt in a second match, since the rebuilt entities have the same IDs as
        // the saved ones.
        var root = new Entity(saved, copy, null);

        // The walk begins with the root itself and goes down each branch before the next, so c,
        // which lies under a, comes before b. This also puts c at index 3, where its points are
        // looked up below.
        Assert.That(root.Descendents.Select(entity => entity.Name), Is.EqualTo(["Playmat", "Pile", "a", "c", "b"]));
        Assert.That(root.Descendents.Select(entity => entity.EntityID), Is.EqualTo(match.Playmat.Descendents.Select(entity => entity.EntityID)));
        // The root is skipped because it was rebuilt without a parent.
        Assert.That(root.Descendents.Skip(1).All(entity => entity.Parent!.Children.Contains(entity)));
        Assert.That(root.Descendents.ElementAt(3).GetAttributeValue(JYAttributes.Points, 0), Is.EqualTo(3));
    }

    [Test]
    public void A_loop_of_ancestors_is_an_error_and_no_endless_walk()
    {
        var pile = PileOf("a");
        // MoveTo would refuse this, so the loop is made with ForceParent. Serialize has to notice
        // it, or it would never come to an end.
        pile.ForceParent(pile.ChildAt(0));

        Assert.That(() => pile.Serialize(), Throws.InvalidOperationException.With.Message.EqualTo("Serializing Entity Pile that is it's own ancestor"));
    }

    [Test]
    public void A_rebuilt_player_owns_all_that_lies_below()
    {
        var player = match.Seat();
        match.Lay("Hand", player);

        var rebuilt = new PlayerEntity(player.Serialize(), match, null);

        Assert.That(rebuilt.AccountID, Is.EqualTo(player.AccountID));
        // The walk includes the player, so the rebuilt player must be its own owner as well.
        // SameAs rules out that the hand still points to the old object.
        Assert.That(rebuilt.Descendents.Select(entity => entity.OwningPlayer), Is.All.SameAs(rebuilt));
    }

    [Test]
    public void The_first_reading_settles_the_name_key()
    {
        var (named, plain) = (match.Lay("Card"), match.Lay("Card"));
        named.SetAttribute(JYAttributes.Name, new LocalizableText("cards.swan.name"));

        // The named card gives the ID of its text, while the plain one falls back to its own name.
        // This reading must come before the next check, which finds that fallback as the Name
        // attribute.
        Assert.That((named.EntityName, plain.EntityName), Is.EqualTo(("cards.swan.name", "Card")));
        Assert.That(plain.GetAttributeValue(JYAttributes.Name, null)!.ID, Is.EqualTo("Card"));
    }

    [Test]
    public void An_entity_shows_its_archetype_and_keeps_its_own_values()
    {
        // The archetype is frozen before the card uses it. The card reads 3 from it until it has a
        // value of its own, and setting 5 on the card leaves the archetype at 3.
        var archetype = new Archetype();
        archetype.Has(JYAttributes.Points, 3).Freeze();
        var card = new Entity(match, null, archetype, "Card");

        Assert.That(card.GetAttributeValue(JYAttributes.Points, 0), Is.EqualTo(3));
        card.SetAttribute(JYAttributes.Points, 5);
        Assert.That((card.GetAttributeValue(JYAttributes.Points, 0), archetype.GetAttributeValue(JYAttributes.Points, 0)), Is.EqualTo((5, 3)));
    }

    [Test]
    public void Each_shuffle_takes_one_number_of_the_match_even_for_an_empty_pile()
    {
        var pile = PileOf("a", "b", "c", "d", "e", "f", "g", "h");
        // This Random has to run in step with the one in the match, so its seed must be the same.
        // A change to the match's seed, or another draw before the shuffle, breaks the expected
        // order.
        var (expected, numbers) = (pile.Children.ToList(), new Random(1));
        // The first number is thrown away because the empty pile, shuffled first, uses it up. The
        // second is the seed for the pile of eight.
        numbers.Next();
        ListUtil.Shuffle(expected, 0, numbers.Next());

        match.Play([new Shuffle(PileOf(), match), new Shuffle(pile, match)]);

        Assert.That(pile.Children, Is.EqualTo(expected));
        Assert.That(match.SentOf<Shuffled>().Last().EntityID, Is.EqualTo(pile.EntityID));
    }

    [Test]
    public void A_named_kind_tells_the_parent_of_its_child_and_has_its_name_to_itself()
    {
        var told = new List<(Entity, PlayerEntity?)>();
        // The kind reports its child together with the parent, provided the parent is a
        // PlayerEntity. The loose hand lies elsewhere, so null is reported for it.
        var hand = new EntityNameForParent<PlayerEntity>("HandOfThisTest", null, (child, parent) => told.Add((child, parent)));
        var player = match.Seat();
        var (held, loose) = (new Pile(match, hand, player), match.Lay(hand));

        // The kind is found again through the name of the entity, which works because making the
        // kind entered it in the storage. A second kind with that name throws, so the name must
        // not be used by another test.
        EntityNameStorage.Get(held.Name)!.ParentEntity(held);
        hand.ParentEntity(loose);

        Assert.That(told, Is.EqualTo(new (Entity, PlayerEntity?)[] { (held, player), (loose, null) }));
        Assert.That(() => new EntityName(hand), Throws.ArgumentException);
    }

    private sealed class Cards : EntityFactory<int, Entity>
    {
        public Cards() => initializeEntities();

        /// <summary>
        /// Key 7 gets two makers, one for a new entity and one that rebuilds from saved data. The
        /// first knows neither owner nor parent, so CreateEntity has to set both.
        /// </summary>
        protected override void initializeEntities() =>
            AddEntry(7, static match => new Entity(match, "7"), static (saved, match, parent) => new Entity(saved, match, parent));
    }
}

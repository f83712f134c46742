/*
 * Tests that archetypes work as fixed templates: entities made from them get their attributes, and
 * changes to an entity do not reach back. Game is a TestMatch that exposes a OneCard registry
 * through IHasArchetypes, and that registry holds the single archetype Treasure with Points 1.
 * Tests create a card from Treasure, play actions or save and rebuild it, then compare card,
 * archetype and sent messages.
 */
using Vesk;
using Vesk.actions;
using vesk.archetypes;
using Vesk.attributes;
using Vesk.data;
using Vesk.entities;
using Vesk.messages;
using Vesk.utils.ids;

namespace Tests.Kinds;

public class ArchetypesTests
{
    private Game game = null!;
    private Archetype Treasure => game.Cards.Treasure;

    [SetUp]
    public void MakeGame() => game = new Game();

    [Test]
    public void Nothing_that_a_match_does_changes_a_registered_archetype()
    {
        var card = game.Cards.CreateEntity(game, Treasure.ArchetypeID, game.Playmat, null, -1);

        // Treasure has no Level, so the card gives an attribute whose value is null rather than
        // failing.
        Assert.That(card.GetAttribute(JYAttributes.Level).Value, Is.Null);
        // Points go from the archetype's 1 to 3 on the card, while Treasure still answers 1
        // afterwards.
        game.Play(new ModifyAttribute(JYAttributes.Points, 2, game), card);

        Assert.That(card.GetAttributeValue(JYAttributes.Points, 0), Is.EqualTo(3));
        Assert.That(() => Treasure.SetAttribute(JYAttributes.Points, 5), Throws.InvalidOperationException);
        Assert.That(Treasure.GetAttributeValue(JYAttributes.Points, 0), Is.EqualTo(1));
    }

    [Test]
    public void A_new_entity_is_complete_when_the_players_hear_of_it()
    {
        ArchetypesSingleton.setArchetypes(game.Cards);

        // Points 1 comes from the archetype, Level 7 from the callback. The introduction must
        // carry both, so the callback has to run before the players are told.
        game.Play(new CreateEntity(Treasure, game.Playmat, game, card => card.SetAttribute(JYAttributes.Level, 7)));

        var told = game.SentOf<EntityIntroduced>().Single().AttributeMap!;
        Assert.That((told.GetAttributeValue(JYAttributes.Points, 0), told.GetAttributeValue(JYAttributes.Level, 0)), Is.EqualTo((1, 7)));
        Assert.That(game.SentOf<EntityAdded>().Single().ParentEntityID, Is.EqualTo(game.Playmat.EntityID));
    }

    [Test]
    public void A_saved_entity_is_rebuilt_by_its_archetype_if_it_has_one()
    {
        var card = game.Cards.CreateEntity(Treasure, game, null, game.Playmat);

        // TypeOf wants the exact type: a Pile shows that OneCard did the rebuilding, a plain
        // Entity that it did not.
        Assert.That(ZOVEntityNames.Playmat.DeserializeEntity(card.Serialize(), game, null), Is.TypeOf<Pile>());
        Assert.That(ZOVEntityNames.Playmat.DeserializeEntity(game.Lay("Plain").Serialize(), game, null), Is.TypeOf<Entity>());
    }

    [Test]
    public void A_table_gives_an_archetype_for_each_row_below_its_header()
    {
        var id = new ArchetypeID();

        // Two rows go in and Single passes, so the header must yield no archetype.
        Assert.That(game.Cards.CreateGenericArchetypes([["id", "name"], [id.ToString(), "Swan"]]).Single().ArchetypeID, Is.EqualTo(id));
    }

    private sealed class Game : TestMatch, IHasArchetypes
    {
        public OneCard Cards { get; } = new();
        public Archetypes SimpleArchetypes => Cards;
    }

    /// <summary>What it rebuilds is a pile, so that a test can tell who did.</summary>
    private sealed class OneCard : Archetypes
    {
        public Archetype Treasure { get; } = new();

        public OneCard()
        {
            // Attributes are set before Configure, as SetAttribute on Treasure throws once the
            // game is made.
            Treasure.Has(JYAttributes.Points, 1).Has(CoreAttributes.ArchID, Treasure.ArchetypeID);
            Configure();
        }

        public override IEnumerable<Archetype> AllArchetypes() => [Treasure];

        /// <summary>
        /// Hands on to the inherited overload, which takes the parent before the player.
        /// </summary>
        public override Entity CreateEntity(Archetype arch, Match m, PlayerEntity? player, Entity? parent) =>
            CreateEntity(m, arch, parent!, player, -1);

        public override Entity DeserializeEntity(ArchetypeID archID, SerializedEntity se, Match m, Entity? parent) => new Pile(se, m, parent);

        public override Entity CreateEntity(ArchetypeID archID, Match m, PlayerEntity? player, Entity? parent) =>
            throw new NotSupportedException();

        public override void CreateEntities(Archetype arch, Match m, PlayerEntity? player, Entity? parent, int num) =>
            throw new NotSupportedException();

        public override void CreateEntities(ArchetypeID archID, Match m, PlayerEntity? player, Entity? parent, int num) =>
            throw new NotSupportedException();
    }
}

/*
 * Checks in which order and as what SimpleEntities configures the entities of a tree. The test
 * class is the configurator itself and notes each call in Happened, which is compared as one text.
 */
using Vesk.utils.ids;
using zyv.core.match;
using static Tests.PlainEntities;

namespace Tests;

public sealed class SimpleEntitiesTests : ClientTest, ISimpleEntityConfigurator
{
    [Test]
    public void Each_entity_is_configured_by_its_kind_and_a_player_with_its_seat()
    {
        AccountID[] accounts = [new(), new()];
        var (ann, hand) = (Tree("Ann"), Tree("Hand"));
        // The hand belongs to Bob's account as well, yet it must be configured as a plain entity.
        var bob = Tree("Bob", hand);
        (ann.OwningPlayerID, bob.OwningPlayerID, hand.OwningPlayerID) = (accounts[0], accounts[1], accounts[1]);

        // Bob comes first in the tree but is player 1, since the number is the place in accounts.
        _ = new SimpleEntities(accounts, Tree("Playmat", bob, Tree("Deck"), ann), this);

        Assert.That(TakeHappened(), Is.EqualTo("playmat, player 1, entity, entity, player 0"));
    }

    void ISimpleEntityConfigurator.ConfigurePlaymat(EntityComponent composition) => Happened.Add("playmat");

    void ISimpleEntityConfigurator.ConfigurePlayer(EntityComponent composition, int playerIndex) => Happened.Add($"player {playerIndex}");

    void ISimpleEntityConfigurator.ConfigureEntity(EntityComponent composition) => Happened.Add("entity");
}

using Vesk.messages;
using Vesk.utils.ids;
using zyv.core.match;
using static Tests.PlainEntities;

namespace Tests.match.model.players;

public sealed class SimpleEntitiesTests : ClientTest, ISimpleEntityConfigurator
{
    [Test]
    public void Players_are_the_owned_children_of_the_playmat_and_sit_in_the_order_of_the_accounts()
    {
        AccountID[] accounts = [new(), new()];
        var root = Tree("Playmat", Owned(Tree("Bob", Owned(Tree("Hand"), accounts[1])), accounts[1]), Tree("Deck"), Owned(Tree("Ann"), accounts[0]));

        var mirror = new SimpleEntities(accounts, root, this);

        Assert.That(TakeHappened(), Is.EqualTo("playmat, player 1, entity, entity, player 0"));
        Assert.That(mirror.Players.Select(player => player.EntityName), Is.EqualTo(new[] { "Ann", "Bob" }));
        Assert.That(mirror.GetPlayerPile(1, "Hand")!.GetPath(), Is.EqualTo("Playmat.Bob.Hand."));
        Assert.That(mirror.GetPlayerPile(2, "Hand"), Is.Null);
        Assert.That(mirror.GetPlayerIndexForAccountID(new AccountID()), Is.EqualTo(-1));
        Assert.That(() => mirror.GetPlaymatPile("Hand"), Throws.TypeOf<KeyNotFoundException>().With.Message.EndsWith("pile named Hand"));
    }

    void ISimpleEntityConfigurator.ConfigurePlaymat(EntityComponent composition) => Happened.Add("playmat");

    void ISimpleEntityConfigurator.ConfigurePlayer(EntityComponent composition, int playerIndex) => Happened.Add($"player {playerIndex}");

    void ISimpleEntityConfigurator.ConfigureEntity(EntityComponent composition) => Happened.Add("entity");

    private static SerializedEntity Owned(SerializedEntity entity, AccountID owner)
    {
        entity.OwningPlayerID = owner;
        return entity;
    }
}

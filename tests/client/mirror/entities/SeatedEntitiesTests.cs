/*
 * Tests that SeatedEntities knows its players by their owners and seats them in the order of the
 * accounts given to its constructor, with PlainSeats as a minimal subclass.
 */
using Vesk.messages;
using Vesk.utils.ids;
using zyv.core.match;
using static Tests.PlainEntities;

namespace Tests;

public sealed class SeatedEntitiesTests : ClientTest
{
    [Test]
    public void Players_are_the_owned_children_of_the_playmat_and_sit_in_the_order_of_the_accounts()
    {
        AccountID[] accounts = [new(), new()];
        var (ann, bob) = (Tree("Ann"), Tree("Bob", Tree("Hand")));
        (ann.OwningPlayerID, bob.OwningPlayerID) = (accounts[0], accounts[1]);

        // Bob stands before Ann and the Deck without an owner between them, so child order alone
        // can't give the expected Ann, Bob.
        var mirror = new PlainSeats(accounts, Tree("Playmat", bob, Tree("Deck"), ann));

        Assert.That(mirror.Players.Select(player => player.EntityName), Is.EqualTo(new[] { "Ann", "Bob" }));
        Assert.That(mirror.GetPlayerPile(1, "Hand")!.GetPath(), Is.EqualTo("Playmat.Bob.Hand."));
        // A seat past the two accounts gives null and an unknown account -1, but a missing playmat
        // pile throws: Hand exists only below Bob.
        Assert.That(mirror.GetPlayerPile(2, "Hand"), Is.Null);
        Assert.That(mirror.GetPlayerIndexForAccountID(new AccountID()), Is.EqualTo(-1));
        Assert.That(() => mirror.GetPlaymatPile("Hand"), Throws.TypeOf<KeyNotFoundException>().With.Message.EndsWith("pile named Hand"));
    }

    private sealed class PlainSeats : SeatedEntities
    {
        public PlainSeats(AccountID[] accounts, SerializedEntity playmat) : base(accounts) => initialize(playmat);

        protected override void configureEntity(EntityComponent entity, EntityComponent? parent) { }
    }
}

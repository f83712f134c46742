/*
 * Checks how the client's mirror of a match identifies players and cards, and how the table's
 * views follow it. A test prepares a setup, passes it to the inherited Start and then reads
 * Mirror, the object that holds the entities. Tests that look at piles first call LayTable, which
 * builds the controllers and the unit prefab, and then run the host until a choice is open. Seats
 * and Shown turn players and piles into short strings for comparison.
 */
using marro;
using marro.src.account;
using ravirorade.match;
using Stage;
using tricks.match;
using tricks.vesk;
using tricks.vesk.enums;
using Vesk.attributes;
using Vesk.utils.ids;
using zyv.core.account;
using zyv.core.data;
using zyv.core.match;
using zyv.core.prefabs.implementations.byflavor;

namespace Tests.match.table;

public sealed class TricksEntitiesTests : IntakeTest
{
    /// <summary>
    /// Worked out anew at each reading, so it follows a change of the local player.
    /// </summary>
    private string Seats => $"{Mirror.GetLocalPlayer().GetOne<PlayerData>().Name} against {Mirror.GetOpponentPlayer().GetOne<PlayerData>().Name}";

    [Test]
    public void The_person_sits_at_the_near_side_even_in_the_second_seat()
    {
        var setup = TricksTable.Setup(people: 1, matchType: "Solo");
        // Both lists are reversed together, which keeps each player's entries in step and puts
        // Ann, the only person, in the second seat.
        setup.players.Reverse();
        setup.tricksPlayers!.Reverse();
        Start(setup);

        Assert.That(Seats, Is.EqualTo("Ann against Bob"));
        Assert.That(Mirror.Players[0], Is.SameAs(Mirror.GetOpponentPlayer()));

        // Reordering moves the local player to index 0 and the opponent to index 1, but does not
        // change who is local.
        Mirror.ReorderPlayers(Mirror.GetLocalPlayerAccountID());
        Assert.That((Mirror.Players[0], Mirror.PlayerAccounts[1]), Is.EqualTo((Mirror.GetLocalPlayer(), Mirror.GetOpponentPlayerAccountID())));
        Assert.That(Seats, Is.EqualTo("Ann against Bob"));
    }

    [Test]
    public void Online_it_is_whoever_is_logged_in()
    {
        var setup = TricksTable.Setup(people: 2, matchType: "PassAndPlay");
        // Before anyone is logged in, the local account is that of player 0 and not an empty ID.
        Assert.That(AccountUtils.GetLocalAccountID(), Is.EqualTo(AccountUtils.GetPlayerAccountID(0)).And.Not.EqualTo(new AccountID(Guid.Empty)));

        // Logs in the second player, so the table has to be seen from Bob's side although Ann has
        // the first seat.
        var accounts = AccountProvider.Find();
        (accounts.Account, accounts.Initialized) = (new AccountComponent(setup.players[1].accountID, new MutableAttributes(), "bob"), true);
        Start(setup, shownAs: "Live");

        Assert.That(Seats, Is.EqualTo("Bob against Ann"));
    }

    [Test]
    public void On_a_shared_device_the_table_is_bound_anew_for_whoever_takes_it()
    {
        var table = LayTable();
        var views = Services.Get<ViewManager>()!;
        Start(TricksTable.Deal("K4 B2", "K8 M1", matchType: "PassAndPlay"));
        Host.RunUntil(() => Choices.CurrentChoice is not null);
        Assert.That((Seats, Shown(table.localPlayer.handView), Shown(table.decreePileView)), Is.EqualTo(("Ann against Bob", "B2 K4", "M6")));

        Mirror.Playmat!.GetOne<ActivePlayerData>().ActiveLocalPlayerID = Mirror.GetOpponentPlayerAccountID();
        // The new active player alone does not move the views. They are cleared first and then
        // built again from the entities, after which the same hand view shows the other hand.
        views.Clear();
        views.OnDeserialize();

        Assert.That((Seats, Shown(table.localPlayer.handView), Shown(table.opponentPlayer.handView)), Is.EqualTo(("Bob against Ann", "K8 M1", "B2 K4")));
        Assert.That(Complaints, Is.Empty);
    }

    [Test]
    public void Only_cards_have_card_data_which_follows_them_also_through_a_second_introduction()
    {
        Start(TricksTable.Setup(people: 1, matchType: "Solo"));
        var card = Mirror.Deck.Children[0];
        var plain = new MutableAttributes();
        // Says that the entity is a card but gives neither rank nor suit, which is why the card
        // data later reads -1 and Invalid.
        plain.GetAttribute(TricksAttributes.UnitType).Value = (int)UnitTypes.Card;

        // Introduces an entity the mirror already knows. Single below fails if this adds a second
        // CardData instead of updating the first.
        Mirror.Introduce(card.EntityID, "Card", plain.AsReadOnly);
        Services.Get<UpdateManager>()!.Add(card);
        Host.RunFrames();

        var data = card.GetMany<CardData>().Single();
        Assert.That((data.Rank, data.Suit, data.IsSpecialCard), Is.EqualTo((-1, TricksSuits.Invalid, false)));
        Assert.That(Mirror.AllEntities.Values.Where(entity => entity.Has<CardData>()).Select(entity => entity.EntityName), Has.Exactly(33).Items.And.All.EqualTo("Card"));
        Assert.That(Services.Get<TricksArchetypeProvider>()![TricksArchetypes.StandardArchByRank(7).ArchetypeID].GetOne<CardData>().Name, Is.Not.Empty);
    }

    [Test]
    public void A_temporary_entity_stands_for_another_outside_the_tree()
    {
        Start(TricksTable.Setup(people: 1, matchType: "Solo"));
        var player = Mirror.GetLocalPlayer();

        // The twin only refers to the player: it has the same owner but no parent, and the lookup
        // of the local player must still find the real one.
        var twin = Mirror.CreateTemporaryEntity("Counter", player);

        Assert.That((twin.Parent, twin.OwningPlayerID), Is.EqualTo(((EntityComponent?)null, player.OwningPlayerID)));
        Assert.That((EntityID)twin.GetOne<IDComponent<ReferencedEntityID>>().ID, Is.EqualTo(player.EntityID));
        Assert.That(Mirror.GetLocalPlayer(), Is.SameAs(player));
    }

    /// <summary>
    /// The suit tag comes from the moved card in the decree pile. "Opponent" is added only if the
    /// sequence assigns a trick and the target is the opponent's pile, so SortHand towards that
    /// same pile gets the suit alone.
    /// </summary>
    [TestCase(TricksSequenceNames.AssignTricksWinner, true, "Moons Opponent")]
    [TestCase(TricksSequenceNames.AssignTricksWinner, false, "Moons")]
    [TestCase(TricksSequenceNames.SortHand, true, "Moons")]
    public void A_move_is_tagged_with_its_suit_and_with_a_trick_that_is_lost(string sequence, bool toOpponent, string tags)
    {
        var table = LayTable();
        Start(TricksTable.Deal("K4 B2", "K8 M1", people: 1, matchType: "Solo"));
        Host.RunUntil(() => Choices.CurrentChoice is not null);
        var pile = (toOpponent ? table.opponentPlayer : table.localPlayer).takenTricksPileView;

        var move = new FlavoredVFXMoveContext([.. table.decreePileView.views], null, null, pile) { sequenceName = sequence };

        Assert.That(new PrefabFlavorContext([]).WithTricksMoveContext(move).Flavors, Is.EquivalentTo(tags.Split(' ')));
    }

    /// <summary>
    /// Writes each card as the first letter of its suit and its rank, such as "K4", sorted as text.
    /// The order in the pile therefore does not matter, and K11 would come before K4.
    /// </summary>
    private static string Shown(ContainerView pile) =>
        string.Join(" ", pile.views.Select(view => view.data!.GetOne<CardData>()).Select(card => $"{$"{card.Suit}"[0]}{card.Rank}").Order());

    /// <summary>
    /// Sets the default unit prefab and lays every pile as a registered view in the scene. Call it
    /// before Start, as the tests here do, so that the piles exist when the match begins.
    /// </summary>
    private TricksPlayersController LayTable()
    {
        Services.Get<ViewManager>()!.defaultUnit = new SceneObject("Card") { new PoolableItem() }.Add<UnitView>();
        return InScene(new TricksPlayersController { deckPileView = Pile(), decreePileView = Pile(), localPlayer = Side(), opponentPlayer = Side() });

        static TricksPlayerController Side() => InScene(new TricksPlayerController { handView = Pile(), playAreaView = Pile(), takenTricksPileView = Pile() });
        static ContainerView Pile() => InScene(new ContainerView { register = true });
        static T InScene<T>(T view) where T : Component => new SceneObject { view }.EnterScene().Get<T>()!;
    }
}

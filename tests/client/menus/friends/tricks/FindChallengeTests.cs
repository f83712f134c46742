/*
 * Plays out challenges between two accounts on the test services. Challenge opens a game, and Meet
 * then looks for the friend's game; if an older one turns up, the player resigns their own and
 * goes to that table. Commands run as whoever is logged in, so the helpers switch the login first,
 * and GiveUp acts for the player who was logged in last. Other tests feed in a made-up list to
 * probe the age limit and the tie between equal times.
 */
using marro.src.account;
using ravirorade.menus.commands;
using ravirorade.utils;
using Services;
using tricks.menus.commands;
using Vesk;
using Vesk.data;
using Vesk.json;
using Vesk.utils.ids;
using zyv.core.account;
using zyv.core.platform.providers;

namespace Tests;

/// <summary>Ada and Bob challenge each other. Each asks for a game first and then looks for the other's, as <see cref="ChallengeFriend"/> does.</summary>
public sealed class FindChallengeTests : ServicesTest
{
    /// <summary>
    /// These options mark a game as a challenge to a friend. A game begun without them must not be
    /// found as one.
    /// </summary>
    private static readonly Dictionary<string, string> Friends = new() { ["FriendGame"] = "True" };

    private Account ada = null!;
    private Account bob = null!;

    [SetUp]
    public void AddFriends()
    {
        Managers.Add<AccountProvider>().SetFactory(new MarroAccountProvider());
        (ada, bob) = (Services.AddAccount("ada@example.org", "abc123", "Adamine"), Services.AddAccount("bob@example.org", "abc123", "Bobby"));
    }

    [Test]
    public void Two_who_challenge_each_other_at_once_meet_at_one_table_every_time()
    {
        // The fixed seed gives the same hundred orders in each run, so a failing meeting can be
        // repeated by its number.
        var random = new Random(7);
        for (var meeting = 0; meeting < 100; meeting++)
        {
            // Whose turn it is to do the next step: often both ask before either looks.
            Account[] steps = [ada, ada, bob, bob];
            // Each player is in the list twice: the first turn opens a game, the second looks for
            // the friend's. With ada, bob, bob, ada, Bob finds Ada's older game and drops his own;
            // Ada then finds nothing and stays at hers.
            random.Shuffle(steps);
            Dictionary<Account, GameID> tables = [];
            HashSet<Account> seated = [];
            foreach (var player in steps)
            {
                if (tables.TryGetValue(player, out var own))
                {
                    seated.Add(player);
                    tables[player] = Meet(player, own);
                }
                else
                {
                    tables[player] = Challenge(player, player == ada ? bob : ada);
                }
            }
            // Both must have looked and named the same table. If each gave way to the other, the
            // tables would differ.
            Assert.That((tables[ada], seated.Count), Is.EqualTo((tables[bob], 2)), $"Meeting {meeting}");
            // The game that was given up must be gone from the list, or it would be found in the
            // next meeting. This call also leaves Ada logged in for the resignation below.
            Assert.That(GamesOf(ada), Is.EqualTo([tables[ada]]), $"Meeting {meeting}");

            // Whoever has opened it keeps it on the list until then.
            GiveUp(tables[ada]);
            LogIn(bob);
            Run(new ResignCasualGame(tables[ada], notifyOnFailure: false));
        }
    }

    /// <summary>Within one millisecond the ids decide, and not as letters: where Danish is spoken, "aa" comes after "b".</summary>
    /// <param name="earlier">In milliseconds, before the player's own.</param>
    [TestCase(1, "cc", true)]
    [TestCase(29_999, "cc", true)]
    [TestCase(30_000, "aa", false)]
    [TestCase(0, "aa", true)]
    [TestCase(0, "cc", false)]
    [TestCase(-1, "aa", false)]
    [SetCulture("da-DK")]
    public void Of_two_challenges_the_older_one_holds_if_it_is_no_older_than_half_a_minute(int earlier, string id, bool isFound)
    {
        // Ada's own game is made at 1,000,000. With 29,999 the friend's dates from 970,001 and
        // still counts; with 30,000 it is too old, even though its id would sort first. With -1 it
        // is the younger one and loses whatever its id.
        var (own, friends) = (ListedGame("b0", ada, createdAt: 1_000_000), ListedGame(id, bob, createdAt: 1_000_000 - earlier));
        // Given status 200, this makes the service answer with the prepared list, so the test
        // decides times and ids itself.
        Services.Refuse("getgames", 200, JSON.ToJSON(new List<SaveMetaData> { own, friends }));
        LogIn(ada);
        Assert.That(Run(new FindChallenge(new AccountID(bob.ID), own.gameID!)).Game, Is.EqualTo(isFound ? friends.gameID : null));
    }

    [Test]
    public void A_challenge_by_somebody_else_or_one_that_was_taken_back_changes_nothing()
    {
        // Three games older than Ada's own challenge, none of which may win: one by a third
        // player, one by Bob without the challenge option, and one by Bob that he resigned.
        Challenge(Services.AddAccount("cid@example.org", "abc123", "Corvin"), ada);
        Services.BeginGame(bob, ada);
        var takenBack = Challenge(bob, ada);
        // Bob has to be logged in here, because it is his game that is given up next.
        LogIn(bob);
        GiveUp(takenBack);
        var own = Challenge(ada, bob);
        Assert.That(Meet(ada, own), Is.EqualTo(own));
    }

    /// <summary>
    /// The id is padded with zeros to 32 digits, so its first two characters decide the order: "aa"
    /// comes before "b0", and "cc" after it. CreatorID tells whose challenge it is, as both players
    /// are named in either game.
    /// </summary>
    private SaveMetaData ListedGame(string id, Account challenger, long createdAt) => new()
    {
        gameID = new GameID(id.PadRight(32, '0')), createdAt = createdAt, turnNumber = 1,
        options = new(Friends) { [JYGameOptions.CreatorID] = challenger.ID },
        names = [new() { accountID = new AccountID(ada.ID) }, new() { accountID = new AccountID(bob.ID) }],
    };

    private GameID Challenge(Account player, Account friend) => Services.BeginGame(player, friend, Friends).GameID!;

    /// <returns>The game to whose table the player goes.</returns>
    private GameID Meet(Account player, GameID own)
    {
        LogIn(player);
        var friend = new AccountID((player == ada ? bob : ada).ID);
        if (Run(new FindChallenge(friend, own)).Game is not { } older)
            return own;
        // The own game is resigned only once an older one is known, so a player who finds nothing
        // still has a table.
        GiveUp(own);
        return older;
    }

    /// <summary>
    /// Asserts success, because a resignation that failed unnoticed would leave a second table on
    /// the list.
    /// </summary>
    private void GiveUp(GameID game) => Assert.That(Run(new ResignCasualGame(game, notifyOnFailure: false)).Status().Succeeded);

    private List<GameID> GamesOf(Account player)
    {
        LogIn(player);
        return [.. Run(new GetReconnectableGames(ZOVConstants.PlatformClient)).Games.Select(static game => game.gameID!)];
    }

    /// <summary>
    /// The token must be set first, since the account is initialized from it.
    /// </summary>
    private void LogIn(Account player)
    {
        PlatformProvider.SetToken(Services.TokenOf(player));
        AccountProvider.Find().Initialize(PlatformProvider.Token!.ToSerializableAccount());
    }
}

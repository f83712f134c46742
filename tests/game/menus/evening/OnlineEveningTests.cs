/*
 * Plays three games in an evening while an Outage spoils the answers of chosen endpoints, then
 * expects Differences to find nothing. The test sets up the random numbers and the Outage first,
 * since each later step draws on them. Along the way Reach tells the Outage which moment has come,
 * and the inherited Go and Wait let time pass for it. The evening closes with visits on
 * alternating devices, which give the game time to catch up with the services.
 */
using Services;

namespace Tests;

/// <summary>
/// Mira spends an evening online on her PC, and then looks in with her phone, while one service fails for a while. She does what the
/// screen offers, as anybody would. In the end she, her friends and the services agree on all that has happened.
/// </summary>
public sealed class OnlineEveningTests : OnlineEveningTest
{
    /// <summary>As when the gateway before all services fails.</summary>
    private const string Everything = "everything";

    /// <summary>
    /// The keys are the names used in the test cases. "games" joins the endpoints of the five
    /// entries after it. The order of the keys goes into the seed, so moving one changes the
    /// evenings that are played.
    /// </summary>
    private static readonly Dictionary<string, string[]> Endpoints = new()
    {
        ["sign-in"] = ["userpassauth"],
        ["games"] = ["playturn", "createplayersession", "getgames", "isplayerstillactiveingame", "checkforreconnectablelivegame", "resignfromgame"],
        ["ways to a table"] = ["playturn", "createplayersession"],
        ["list of games"] = ["getgames"],
        ["part in a game"] = ["isplayerstillactiveingame"],
        ["live game"] = ["checkforreconnectablelivegame"],
        ["giving up"] = ["resignfromgame"],
        ["tables"] = ["match"],
        ["achievements"] = ["progress"],
        ["rankings"] = ["scores"],
        ["notices"] = ["get", "ack", "ackAll", "registerdevice"],
        ["friends"] = ["social"],
        ["lobby"] = ["lobby"],
    };

    /// <summary>
    /// The order matters here as well, since the index is part of the seed.
    /// </summary>
    private static readonly string[] Answers = ["401", "429", "500", "503", Outage.Page, Outage.Silence];

    /// <summary>
    /// Shared with the Outage, so one more draw anywhere changes all that follows in the evening.
    /// </summary>
    private Random random = null!;

    private static IEnumerable<string> Names => [.. Endpoints.Keys, Everything];

    [TestCase("sign-in", "429", 2)]
    [TestCase("games", "500", 1)]
    [TestCase("giving up", "500", 1)]
    [TestCase("tables", Outage.Silence, 1)]
    [TestCase("achievements", Outage.Page, 2)]
    [TestCase("rankings", Outage.Page, 3)]
    [TestCase("rankings", "401", 3)]
    [TestCase("friends", "503", 2)]
    [TestCase(Everything, "503", 1)]
    public void Whatever_a_service_answers_for_a_while_all_agree_in_the_end(string service, string answer, int seed)
    {
        // Gives each combination a seed of its own, so that a failure can be played again: "games"
        // (1), "500" (2) and seed 1 make 1000 + 10 + 2 = 1012.
        random = new Random((1000 * seed) + (10 * Array.IndexOf([.. Names], service)) + Array.IndexOf(Answers, answer));
        // Some endpoints stand under several names, hence Distinct.
        var endpoints = service == Everything ? [.. Endpoints.Values.SelectMany(static each => each).Distinct()] : Endpoints[service];
        // Must stand before the first Go, since Pass hands the time on to it.
        Outage = new Outage(Services, endpoints, answer, random);
        Note($"{Outage}");
        AddMira();
        var (bobby, cora) = (Services.AddPeer("Bobby"), Services.AddPeer("Cora"));
        Start();
        Reach(Moment.BeforeTheLogin);
        Go(static () => IsOnline);

        PlayToTheEnd(bobby);
        PlayUntilSomebodyGivesUp(bobby);

        // Only the service can tell her phone that a result has counted on the PC.
        if (endpoints.Contains("resignfromgame"))
            LookInOnceAllIsWell();
        LeaveGameThatEndsMeanwhile(cora);
        // She comes here with the phone, so three changes leave her with the PC at the end.
        for (var visits = 0; visits < 3; visits++)
        {
            LookInOnceAllIsWell();
            ChangeDevice();
            LookIn();
        }
        Go(static () => IsOnline);
        // A 401 from any service, or a 500 from the sign-in, may cost her the login, so only then
        // may she be asked for the password again. ToList runs the checks.
        Assert.That(Differences(isPasswordRefused: answer == "401" || (endpoints.Contains("userpassauth") && answer == "500")).ToList(), Is.Empty);
    }

    /// <summary>
    /// 14 names, 6 answers and 5 seeds combine to 420 evenings.
    /// </summary>
    [Test]
    [Explicit("Takes a quarter of an hour.")]
    public void So_it_is_in_hundreds_of_evenings([ValueSource(nameof(Names))] string service, [ValueSource(nameof(Answers))] string answer, [Range(1, 5)] int seed) =>
        Whatever_a_service_answers_for_a_while_all_agree_in_the_end(service, answer, seed);

    private void PlayToTheEnd(Peer friend)
    {
        var table = BeginGame(friend);
        Reach(Moment.AtTheQuestion);
        Play(table, cards: 3 + random.Next(8));
        Reach(Moment.InMidGame);
        // CardsInHand is int.MaxValue while she has no choice to make, so this holds only at her
        // own turn or once the game is over.
        Go(() => CardsInHand <= 2 || table.Results is not null);
        Reach(Moment.RoundTheLastCard);
        // True after any ending read this evening, so this method only suits the first game.
        Go(() => HasReadOfAnEnd);
        Reach(Moment.OnTheWayOut);
        GoHome();
    }

    /// <summary>A Treasure may have reached the goal by then.</summary>
    private void PlayUntilSomebodyGivesUp(Peer friend)
    {
        var table = BeginGame(friend);
        Play(table, cards: 3 + random.Next(9));
        // If the game is over already, GiveUp returns at once, as it only goes on until there are
        // results.
        Reach(Moment.WhenSomebodyGivesUp);
        if (random.OnceIn(2))
            table.Resign();
        else
            GiveUp(table);
        GoHome();
    }

    private void LeaveGameThatEndsMeanwhile(Peer friend)
    {
        var table = BeginGame(friend);
        Play(table, cards: 4);
        Reach(Moment.OnLeavingATable);
        // Without ways she presses nothing: 0 to 3 seconds just pass at the table.
        Wait(random.Next(4));
        // The action runs while the game is closed and the folders are swapped, so she can learn
        // of the resignation only on the other device.
        ChangeDevice(() =>
        {
            Reach(Moment.WhileSheIsAway);
            table.Resign();
        });
        Reach(Moment.OnTheOtherDevice);
        LookIn();
    }

    /// <summary>One point wins it, so it lasts for a round.</summary>
    private PeerMatch BeginGame(Peer friend)
    {
        Note($"{friend.Account.ScreenName} asks for a game");
        Dictionary<string, string> options = new() { ["gameType"] = "FriendChallenge", ["FriendGame"] = "True", ["victoryScore"] = "1" };
        return SeatFriend(friend, Services.BeginGame(friend.Account, Mirabelle, options, random.Next()).GameID!);
    }

    private void Reach(Moment moment)
    {
        // Noted first, so that the log names the moment before anything the Outage does about it.
        Note($"{moment}");
        Outage.Reach(moment);
    }
}

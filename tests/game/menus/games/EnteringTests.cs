/*
 * Leads a player to a table by a friend's challenge, a notice or a login that finds a live game,
 * and checks where she ends up when something comes between. Most tests make the two players
 * friends before the login, then slow, break or end something at the services, and challenge Bobby
 * through the list. What counts at the end is both the screen and the services' own view of the
 * games. Where a game is reached, RunToChoice often shows that it can really be played.
 */
using marro.src.account;
using ravirorade.menus.commands;
using ravirorade.menus.prompts;
using Services;
using tricks.match;
using tricks.vesk.enums;
using vorn.src.preferences;
using zyv.core;
using zyv.core.notifications;
using zyv.core.ui.prompt.prompts;

namespace Tests;

/// <summary>The ways from the menus into an online match, other than by the list of games.</summary>
public sealed class EnteringTests : OnlineGamesTest
{
    /// <summary>
    /// Bobby takes his seat only after she is at the table, so she has to get there without him.
    /// </summary>
    [Test]
    public void A_friend_who_is_challenged_sits_at_the_table_and_finds_it_there()
    {
        OpenList(() => Services.Befriend(Mirabelle, Bobby.Account));
        Challenge();
        Game.RunUntil(() => Game.IsAtTable);
        SeatBobby();
        Assert.That(Game.RunToChoice());
    }

    /// <summary>The friend's is older or younger than hers, by less than the time that a notice takes.</summary>
    [Test]
    public void Two_friends_who_challenge_each_other_at_once_meet_at_the_older_table([Values] bool isFriendFirst)
    {
        OpenList(() => Services.Befriend(Mirabelle, Bobby.Account));
        // Bobby's game goes to 35 points and hers to 21, so the points at the table tell whose
        // game it is, besides the ID.
        Dictionary<string, string> options = new() { ["gameType"] = "FriendChallenge", ["FriendGame"] = "True", ["victoryScore"] = "35" };
        var friends = isFriendFirst ? Services.BeginGame(Bobby.Account, Mirabelle, options).GameID : null;
        if (!isFriendFirst)
        {
            // If hers is to be the older, Bobby's has to begin while her challenge is still under
            // way. The slow answer to getgames leaves five seconds for that.
            Services.Slowness = TimeSpan.FromSeconds(5);
            Services.Break(Fault.Slow, "getgames");
        }
        Challenge();
        if (!isFriendFirst)
        {
            // Her game must exist at the services before Bobby's begins, or his would be the older
            // one.
            Game.RunUntil(() => Services.IsPlaying(Mirabelle));

            // Of two games of the same moment neither is older.
            Host.RunFrames();
            friends = Services.BeginGame(Bobby.Account, Mirabelle, options).GameID;
        }
        Game.RunUntil(() => GameAtTable is not null);
        using var friend = Bobby.Play(GameAtTable);
        Assert.That(Game.RunToChoice());
        // Both halves turn on the same flag: with Bobby first she sits in his game at 35 points,
        // otherwise in her own at 21.
        Assert.That((GameAtTable == friends, MatchOptions.TryFind()!.Options.PointsToWin()), Is.EqualTo((isFriendFirst, isFriendFirst ? 35 : 21)));
    }

    /// <summary>The friend may have asked just before. Only one game of the two stays, and neither player is taken to it.</summary>
    [Test]
    public void Who_stops_waiting_for_a_friend_stays_in_the_list_and_the_game_waits(
        [Values("startfriendgame", "getgames")] string slow, [Values] bool hasFriendAsked)
    {
        OpenList(() => Services.Befriend(Mirabelle, Bobby.Account));
        Finder.FindOrThrow<Notifications>().Request();
        Services.Slowness = TimeSpan.FromSeconds(5);
        Services.Break(Fault.Slow, slow);
        Press("Bobby");
        Press("Ask for a game");
        // Begins after she has opened the prompt but before she confirms, so the list couldn't
        // have told her of it earlier.
        var friends = hasFriendAsked ? Services.BeginGame(Bobby.Account, Mirabelle, new() { ["gameType"] = "FriendChallenge", ["FriendGame"] = "True" }).GameID : null;
        Press("Ask for a game");
        // Two seconds are less than the five of the slow answer, so she stops while it is still
        // outstanding.
        Host.RunSeconds(2);
        Press("Stop waiting");
        // If only getgames is slow, the friend has been asked already. If the challenge itself is
        // slow, nobody can tell, and she is sent to look before asking again.
        Read(slow == "getgames" ? "Your friend has been asked." : "look under Play online before you ask again");

        if (hasFriendAsked)
        {
            Await<ChallengePrompt>();
            Press("Not now");
        }
        Await<FriendsListPrompt>();
        // Long enough for the held-back answers to arrive, which must not take her to a table any
        // more.
        Host.RunSeconds(30);
        Services.Mend();
        // Asks the services themselves for what is left: one game, which is Bobby's if he asked
        // first.
        var games = new GetReconnectableGames(ClientVersion.Client);
        Game.Run(games);
        Assert.That((Game.IsInMenus, games.Games.Count), Is.EqualTo((true, 1)));
        Assert.That(games.Games[0].gameID == friends, Is.EqualTo(hasFriendAsked));
    }

    /// <summary>
    /// Opening the game takes five seconds, and Bobby resigns after three. She is on her way to a
    /// game that ends before she arrives.
    /// </summary>
    [Test]
    public void Who_comes_to_a_friend_who_has_just_changed_their_mind_reads_so_and_has_no_game_left()
    {
        OpenList(() => Services.Befriend(Mirabelle, Bobby.Account));
        var friends = Services.BeginGame(Bobby.Account, Mirabelle, new() { ["FriendGame"] = "True" }).GameID;
        Services.Slowness = TimeSpan.FromSeconds(5);
        Services.Break(Fault.Slow, "playturn");
        Challenge();
        Host.RunSeconds(3);
        SeatBobby(friends).Resign();
        Read("It has come to an end.");
        Await<FriendsListPrompt>();
        Assert.That(Services.IsPlaying(Mirabelle), Is.False);
        Game.TakeErrors();
    }

    /// <summary>
    /// The challenge itself succeeds and only the seat is denied. She must be back in the list with
    /// no spinner left, even a minute later.
    /// </summary>
    [Test]
    public void Without_a_seat_the_player_reads_why_and_is_back_among_friends([Values] Fault fault)
    {
        OpenList(() => Services.Befriend(Mirabelle, Bobby.Account));
        Services.Break(fault, "createplayersession");
        Challenge();
        Read("The game can't be opened");
        Await<FriendsListPrompt>();
        Host.RunSeconds(60);
        Assert.That(Prompts.OfType<Spinner>(), Is.Empty);
        Game.TakeErrors();
    }

    /// <summary>
    /// The saved credentials are what a new login can be made from. The first challenge ends in the
    /// request to sign in again, and the second, through the same list, reaches the table.
    /// </summary>
    [Test]
    public void A_challenge_on_a_login_that_is_over_leads_to_a_new_one()
    {
        OpenList(() => Services.Befriend(Mirabelle, Bobby.Account));
        AccountUtils.SaveCredentials(Email, Password, "Mirabelle", "1001");
        Prefs.AcceptedEULA.Set(true);
        Services.EndLogins();
        Challenge();
        Read("Please sign in again.");
        Challenge();
        Game.RunUntil(() => Game.IsAtTable);
        Game.TakeErrors();
    }

    /// <summary>The way from there to the first menu ends the login, which the menu renews.</summary>
    [Test]
    public void A_friends_question_that_waits_at_the_end_of_a_game_leads_to_the_next_however_long_the_way_back_signs_in()
    {
        LogIn();
        AccountUtils.SaveCredentials(Email, Password, Mirabelle.ScreenName, Mirabelle.ScreenNameID);
        Prefs.AcceptedEULA.Set(true);
        Press("Play online");
        Await<OnlineMatchesPrompt>();
        Finder.FindOrThrow<Notifications>().Request();
        // One point wins, so the game is soon played to its end.
        BeginGame(new() { ["victoryScore"] = "1" });
        Press("Play now");
        Game.RunUntil(() => Game.IsAtTable);
        Game.Play();

        // The next game begins while she is still at the finished table. Its notice must have
        // arrived before she leaves, and only then is the login slowed, so that the question has
        // to outlast the way back.
        var next = BeginGame().GameID;
        Game.RunUntil(() => Finder.FindOrThrow<Notifications>().All.Count > 0);
        Services.Slowness = TimeSpan.FromSeconds(3);
        Services.Break(Fault.Slow, "userpassauth");
        Press("Back to the menu");
        Press("Play now");
        // The game at the table must be the one from the notice, not just some game.
        Game.RunUntil(() => GameAtTable == next);
    }

    /// <summary>
    /// The live game exists before she signs in. Its answers take 14 seconds, and the login must
    /// wait for them and end at the table, logged in and without a spinner.
    /// </summary>
    [Test]
    public void A_login_goes_on_with_a_live_game_however_long_that_takes()
    {
        LogIn();
        Prefs.AcceptedEULA.Set(true);
        AccountUtils.ClearProviders();
        Services.BeginGame(Mirabelle, Bobby.Account, new() { ["matchType"] = "Live" });
        SeatBobby();
        Services.Slowness = TimeSpan.FromSeconds(14);
        Services.Break(Fault.Slow, "match", "progress");

        AccountUtils.SaveCredentials(Email, Password, "Mirabelle", "1001");
        Game.Run(new LoginIfNeeded(onlyAuto: false));
        Assert.That((Game.IsAtTable, AccountUtils.IsLoggedIn(), Prompts.OfType<Spinner>().Any()), Is.EqualTo((true, true, false)));
        Assert.That(Game.RunToChoice());
    }

    /// <summary>
    /// The first "Ask for a game" is on Bobby's card, the second confirms in the prompt with the
    /// options.
    /// </summary>
    private void Challenge()
    {
        Press("Bobby");
        Press("Ask for a game");
        Press("Ask for a game");
    }
}

/*
 * Sends Mirabelle notices about her online games and checks which ones pop up in the menus, in
 * what order, and which stay waiting. Listen logs in and waits until the notices are ready;
 * Services.Notify or a begun game then delivers them. Read waits for a popup with the given words
 * and answers it, while Waiting shows what is still kept.
 */
using Networking.game.messages.pbm;
using ravirorade.menus;
using Services;
using Vesk.json;
using Vesk.messages;
using Vesk.utils.ids;
using vorn.src.menus;
using zyv.core;
using zyv.core.notifications;

namespace Tests;

/// <summary>What Mira hears of her online games in the older menus.</summary>
public sealed class NoticePopupTests : OlderOnlineTest
{
    private static IReadOnlyList<Notification> Waiting => Finder.FindOrThrow<Notifications>().All;

    [Test]
    public void Notices_come_one_by_one_and_neither_an_unknown_nor_an_ended_game_holds_them_up()
    {
        Listen();
        // The unknown and the ended game come first, so the two readable notices must get past
        // them.
        Services.Notify(Mirabelle, """{"name":"SomethingNewer","value":{}}""");
        Services.Notify(Mirabelle, JSON.ToJSON(new PBMGameEnded { GameID = new GameID(), Players = [] }));
        Services.Notify(Mirabelle, JSON.ToJSON(new PBMGameResigned { playerSlots = Players("<b>Corvin") }));
        // With the player's own name in both slots, the popup must say "Your opponent" instead of
        // the name.
        Services.Notify(Mirabelle, JSON.ToJSON(new PBMGameResigned { playerSlots = Players("Mirabelle") }));
        // The bracket of the name must arrive escaped, so "<b>Corvin" is read as text and doesn't
        // turn bold.
        Read("<lt>b>Corvin has given up", "OK");
        Read("Your opponent has given up", "OK");
        AwaitScreen<GameSelectMenu>();
        // Of the four notices one is still kept, and it doesn't open a popup.
        Assert.That(Waiting, Has.Count.EqualTo(1));
        Assert.That(Game.TakeErrors(), Has.Count.EqualTo(1));
    }

    /// <summary>
    /// A failed or missing answer counts as still being in the game. Only a clear answer that she
    /// has left, as in the last case, suppresses the popup.
    /// </summary>
    [TestCase(null, true)]
    [TestCase(Fault.Slow, true)]
    [TestCase(Fault.Refusing, true)]
    [TestCase(Fault.Cut, true)]
    [TestCase(null, false)]
    public void A_turn_is_told_unless_the_service_says_that_the_player_has_left_the_game(Fault? fault, bool isInGame)
    {
        Listen();
        if (fault is { } broken)
            Services.Break(broken, "isplayerstillactiveingame");
        // A fresh ID belongs to no game the service knows, which stands for a game the player has
        // left.
        var game = isInGame ? Services.BeginGame(Mirabelle, Bobby.Account, seed: 7).GameID : new GameID();
        Services.Notify(Mirabelle, JSON.ToJSON(new PBMTurnReady { GameID = game, playerSlots = Players("Bobby"), GameOptions = [], TurnNumber = 2 }));
        if (isInGame)
            Read("Bobby is waiting for your next card", "Not now");
        // The notice must be used up in both cases, whether it was shown or passed over.
        Game.RunUntil(() => Waiting.Count == 0);
        Host.RunSeconds(15);
        AwaitScreen<GameSelectMenu>();
        Game.TakeErrors();
    }

    [Test]
    public void Who_wants_no_offer_gets_none_again_in_this_scene_and_loses_no_notice()
    {
        Listen();
        Services.BeginGame(Bobby.Account, Mirabelle, seed: 7);
        Read("for you and Bobby", "Not now");
        Game.RunUntil(() => Waiting.Count == 0);
        // The second offer must not pop up after the first was declined, yet it stays in the list,
        // hence the count of 1.
        Services.BeginGame(Bobby.Account, Mirabelle, seed: 7);
        Host.RunSeconds(30);
        AwaitScreen<GameSelectMenu>();
        Assert.That(Waiting, Has.Count.EqualTo(1));
    }

    private void Listen()
    {
        LogIn();
        var notices = Finder.FindOrThrow<Notifications>();
        notices.Request();
        // Notices are sent only after this, so that they meet a listener that is ready.
        Game.RunUntil(() => notices.Initialized);
    }

    private void Read(string words, string answer)
    {
        AwaitScreen<NotificationPopupDialog>();
        Game.RunUntil(() => Words.Exists(text => text.Contains(words)));
        Assert.That(Proofreader.Faults(), Is.Empty);
        Press(answer);
    }

    /// <summary>
    /// The first slot carries Mirabelle's real ID and the second a new one, so the two differ even
    /// when their names are equal.
    /// </summary>
    private AccountIDUsernameMetadata[] Players(string other) =>
        [new() { accountID = new(Mirabelle.ID), username = "Mirabelle" }, new() { accountID = new(), username = other }];
}

/*
 * Photographs the friends, leaderboard and game-invitation dialogs of the older menus at two
 * window sizes. One parameterised test fills the services with scores and friends, then walks
 * through the dialogs in a fixed order. The private Show helper opens a dialog by type, saves its
 * picture and fails if the proofreader reports faults. The friend picker and the filled game form
 * are reached by pressing through, so they are saved by hand and skip that check.
 */
using vorn.src.leaderboards;
using vorn.src.menus;
using vorn.src.menus.friendList;
using zyv.core;
using zyv.core.platform.websocket.incoming;

namespace Tests;

[Explicit("Leaves artifacts/pictures/older-*.png, to be looked at.")]
public sealed class OlderFriendsPictures : OlderOnlineTest
{
    private static readonly string[] Names = "Ottilie Corvin Bastian Leontine Walburga Hieronymus Kunibert Friederike Anselm Theodora Emilia Wilhelmina".Split(' ');

    [Test]
    public void Pictures([Values("960x600", "1280x800")] string window)
    {
        var size = window.Split('x').Select(int.Parse).ToArray();
        // The size is set before the start, so "960x600" becomes [960, 600] and the first layout
        // already uses it.
        BeforeEachStart += host => (host.Screen.Width, host.Screen.Height) = (size[0], size[1]);
        LogIn(() =>
        {
            // Scores fall from 200 to 145 over the twelve names, so Mirabelle's 115 ranks below
            // them all.
            foreach (var (index, name) in Names.Index())
                Services.AddScore(Services.AddAccount($"{name}@example.org", "clockwork1", name), 200 - 5 * index);
            Services.AddScore(Mirabelle, 115);
        });
        // Order matters here: friends[0] is later removed and friends[2], who lacks the game, is
        // invited. Names[3..9] adds six more, Leontine to Anselm.
        RosterEntry[] friends =
        [
            Mira.Friend("Ottilie", isOnline: true), Mira.Friend("WilhelminaAmaliaMathilde"), Mira.Friend("Bastian", isOnline: true, playsThisGame: false),
            .. Names[3..9].Select(static name => Mira.Friend(name)),
        ];
        Mira.Knows(friends, Mira.From("MaximilianeHohenstaufen1"), Mira.To("Emil"));

        Show<FriendListMenu>("friends");
        Show<AddFriendDialog>("add");
        Finder.FindOrThrow<RemoveFriendConfirmation>().ForAccount(friends[0].AccountID!);
        Show<RemoveFriendConfirmation>("remove");
        Finder.FindOrThrow<InviteToGameConfirmation>().ForAccount(friends[2].AccountID!);
        Show<InviteToGameConfirmation>("invite");
        Finder.FindOrThrow<CreateFriendGame>().Init([null, null, null]);
        Show<CreateFriendGame>("game-empty");
        Finder.FindOrThrow<CreateFriendGame>().Event_SelectFriend(0);
        AwaitScreen<FriendSelectMenu>();
        Host.RunSeconds(1);
        SavePicture("older-picker");
        Press("Leontine");
        AwaitScreen<CreateFriendGame>();
        Host.RunSeconds(1);
        SavePicture("older-game");
        Show<VantleLeaderboardDialogRenderer>("scoreboards");
        Show<LeaderboardDialogRenderer>("lobby-rankings");
        Mira.Knows([]);
        Show<FriendListMenu>("friends-none");
    }

    private void Show<T>(string name) where T : DialogRenderer
    {
        Show<T>();
        Host.RunSeconds(1);
        SavePicture($"older-{name}");
        Assert.That(Proofreader.Faults(), Is.Empty);
    }
}

/*
 * Takes pictures of the friend screens, the game with friends and the rankings, once for each
 * window size. It fills the services with accounts and scores, logs Mira in and gives her a list
 * of friends. Show then leads from one dialog to the next, waits and saves the picture. There are
 * no assertions on the looks; a person has to judge them.
 */
using Stage;
using vorn.src.leaderboards;
using vorn.src.menus;
using vorn.src.menus.friendList;
using vorn.src.preferences;
using zyv.core;
using zyv.core.account;

namespace Tests;

[Explicit("Leaves artifacts/pictures/older-*.png, to be looked at.")]
public sealed class OlderFriendsPictures : OlderGameTest
{
    [Test]
    public void Pictures([Values("1024x640", "1280x800")] string window)
    {
        var size = window.Split('x').Select(int.Parse).ToArray();
        // Added to the hooks already there instead of replacing them, and done before Open so that
        // the first screen has this size. "1024x640" gives 1024 and 640.
        BeforeEachStart += host => (host.Screen.Width, host.Screen.Height) = (size[0], size[1]);
        Open();
        var mira = Services.AddAccount("mira@example.org", "clockwork1", "Mirabelle");
        // Scores follow from the length of the name, so they're the same in each run and include
        // ties: Corvin (6) gets 160, Hieronymus (10) gets 130, Ottilie and Bastian (7) both get
        // 100.
        foreach (var name in "Ottilie Corvin Bastian Leontine Walburga Hieronymus Kunibert Friederike Anselm Theodora Emilia Wilhelmina".Split(' '))
            Services.AddScore(Services.AddAccount($"{name}@example.org", "clockwork1", name), 100 + 10 * (name.Length % 7));
        Services.AddScore(mira, 120);
        Mira.LogIn(Services.TokenOf(mira));
        Mira.Knows([Mira.Friend("Ottilie", true), Mira.Friend("Corvin"), Mira.Friend("Bastian", true, false), Mira.Friend("Leontine"), Mira.Friend("Walburga", false, false), Mira.Friend("Hieronymus"), Mira.Friend("Kunibert"), Mira.Friend("Anselm")],
            Mira.From("Theodora"), Mira.To("Emil"));

        Show<FriendListMenu>("friends");
        Show<AddFriendDialog>("add");
        Show<RemoveFriendConfirmation>("remove");
        Show<InviteToGameConfirmation>("invite");
        // Three empty places, set before the dialog is shown. The first one, index 0, is then
        // filled through the picker.
        Finder.FindOrThrow<CreateFriendGame>().Init([null, null, null]);
        Show<CreateFriendGame>("game-empty");
        Finder.FindOrThrow<CreateFriendGame>().Event_SelectFriend(0);
        AwaitScreen<FriendSelectMenu>();
        Host.RunSeconds(1);
        SavePicture("older-picker");
        Press("Corvin");
        AwaitScreen<CreateFriendGame>();
        Host.RunSeconds(1);
        SavePicture("older-game");
        Show<VantleLeaderboardDialogRenderer>("scoreboards");
        Show<LeaderboardDialogRenderer>("lobby-rankings");
        // Emptied only now, because the pictures above need friends to show.
        Mira.Knows([]);
        Show<FriendListMenu>("friends-none");
    }

    private void Show<T>(string name) where T : DialogRenderer
    {
        // Starts from the last dialog in the list, so at least one must be showing.
        Showing[^1].Goto<T>();
        AwaitScreen<T>();
        Host.RunSeconds(1);
        SavePicture($"older-{name}");
    }
}

using ravirorade.menus.prompts;
using Stage;
using Stage.Drawing;
using tricks.menus.commands;
using tricks.menus.prompts;
using Vesk.utils.ids;
using vorn.src.preferences;
using zyv.core;
using zyv.core.account;
using zyv.core.commands;
using zyv.core.platform.data;
using zyv.core.platform.authentication;
using zyv.core.platform.providers;
using zyv.core.platform.websocket.incoming;

namespace Tests;

/// <summary>Lists of many kinds, to be looked at in <c>artifacts/pictures/friends-*.png</c>.</summary>
[Explicit("Leaves pictures.")]
public sealed class FriendsPictures : WholeGameTest
{
    private static readonly string Self = $"{Guid.NewGuid()}";

    private static readonly string[] Names = "Ottilie Corvin Bastian Leontine Walburga Hieronymus Kunibert Friederike Anselm Mira Theodora Emil".Split(' ');

    [TestCase("some", 12, 2, "Mira")]
    [TestCase("none", 0, 0, "Mira")]
    [TestCase("many", 60, 8, "Mira")]
    [TestCase("long", 12, 2, "Wilhelminagesinemathilde")]
    public void List(string name, int friends, int invitations, string own)
    {
        foreach (var window in (int[][])[[1024, 640], [1280, 800]])
        {
            EndGame();
            BeforeEachStart = host => (host.Screen.Width, host.Screen.Height) = (window[0], window[1]);
            Start();
            LogIn(own);
            var provider = Finder.FindOrThrow<PlatformProvider>();
            var isLong = name == "long";
            provider.Friends.UpdateFriends([.. Enumerable.Range(0, friends).Select(index => new RosterEntry
            {
                AccountID = $"{Guid.NewGuid()}",
                Username = (isLong ? "<b>ilhelminaAmaliaMathil" + index % 10 : Names[index % Names.Length] + (index < Names.Length ? "" : $" {index}")) + "+1234",
                Online = index % 4 == 0,
                PlaysThisGame = index % 3 != 1,
            })]);
            provider.Invitations.UpdateInvitations([.. Enumerable.Range(0, invitations).Select(index => index % 2 == 0
                ? new InvitationEntry { From = $"{Guid.NewGuid()}", FromUsername = isLong ? "WilhelminaAmaliaMathilde+1234" : "Theodora+1234", To = Self }
                : new InvitationEntry { From = Self, To = $"{Guid.NewGuid()}", ToUsername = isLong ? "WilhelminaAmaliaMathilde+1234" : "Emil+1234" })]);

            CommandUtil.Execute(new TricksRunFriendsListFlow(false));
            Await<FriendsListPrompt>();
            Host.RunSeconds(1);
            SavePicture($"friends-{name}");
            if (friends == 0)
                continue;
            Host.Click(Scenes.FindAll<Tricks.Menus.FriendRow>().Find(row => row.transform.Parent!.Parent!.Name == "Online")!.gameObject);
            Host.RunSeconds(1);
            SavePicture($"friends-{name}-chosen");
            if (name == "many")
                continue;
            Press("Challenge");
            Await<TricksConfigureFriendGamePrompt>();
            SavePicture($"friends-{name}-length");
        }
    }

    private static void LogIn(string name)
    {
        var token = new PlatformToken
        {
            AccountID = Self, Username = "mira@example.org", Signature = "x",
            Attributes = new PlatformAttributes { ClientAttributes = new() { ["ScreenName"] = name, ["ScreenNameID"] = "4821" } },
        };
        PlatformProvider.SetToken(token);
        Profile.Self = token;
        AccountProvider.Find().Initialize(token.ToSerializableAccount());
        Prefs.RememberedScreenname.Set(name);
        Prefs.RememberedScreennameID.Set("4821");
    }
}

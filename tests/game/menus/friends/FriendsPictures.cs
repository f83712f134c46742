/*
 * Draws the list at two window sizes and with four numbers of friends, once as it opens and,
 * unless it is empty, once with a friend chosen. Nothing is asserted about the looks.
 */
using ravirorade.menus.prompts;
using Stage;
using Stage.Drawing;
using Tricks.Menus;
using zyv.core.platform.websocket.incoming;

namespace Tests;

/// <summary>The friends list of players who know nobody, few and many people, some with very long names.</summary>
[Explicit("Leaves artifacts/pictures/friends-*.png, to be looked at.")]
public sealed class FriendsPictures : FriendshipTest
{
    private static readonly string[] Names =
        "Ottilie Corvin Bastian Leontine Walburga Hieronymus Kunibert Friederike Anselm Theodora Emil WilhelminaAmaliaMathilde".Split(' ');

    [Test]
    public void Pictures([Values(0, 3, 12, 60)] int friends, [Values("960x600", "1280x800")] string window)
    {
        var size = window.Split('x').Select(int.Parse).ToArray();
        // Has to be set before LogIn, which starts the game.
        BeforeEachStart += host => (host.Screen.Width, host.Screen.Height) = (size[0], size[1]);
        LogIn();
        // With twelve friends the invited one bears the longest name, otherwise Emil.
        Mira.Knows([.. Enumerable.Range(0, friends).Select(FriendOf)], friends == 0 ? [] : [Mira.From(Names[9]), Mira.To(Names[friends == 12 ? ^1 : 10])]);
        Press("Friends");
        Await<FriendsListPrompt>();
        Host.RunSeconds(1);
        SavePicture($"friends-{friends}");
        if (friends == 0)
            return;

        Host.Click(Scenes.FindAll<FriendRow>()[2].gameObject);
        Host.RunSeconds(1);
        SavePicture($"friends-{friends}-chosen");
    }

    /// <summary>
    /// Names repeat with a number after the first twelve: 16 gives "Walburga 16", who is online (16
    /// % 4 is 0) but doesn't play this game (16 % 5 is 1).
    /// </summary>
    private static RosterEntry FriendOf(int number) =>
        Mira.Friend(Names[number % Names.Length] + (number < Names.Length ? "" : $" {number}"), isOnline: number % 4 == 0, playsThisGame: number % 5 != 1);
}

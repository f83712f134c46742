/*
 * Takes an online table through its stages and saves a picture of each under an "online-" name.
 * Each test sets up its scene, lets the host run for a second or more so that the screen can
 * follow, and then saves; nothing is asserted about the looks.
 */
using marro;
using ravirorade.ui;
using Services;
using Stage;
using Stage.Drawing;
using vorn.src.menus;
using zyv.core;

namespace Tests;

[Explicit("Leaves artifacts/pictures/online-*.png, to be looked at.")]
public sealed class OnlineTablePictures : OnlineMatchTest
{
    [TestCase(960, 600)]
    [TestCase(1280, 800)]
    public void Pictures(int width, int height)
    {
        SitDown();
        Game.Play(4);
        Game.RunToChoice();
        (Host.Screen.Width, Host.Screen.Height) = (width, height);
        Opposite.Chat("Good evening!");
        Host.RunSeconds(2);
        SavePicture("online-table");

        // The icon and the warning are switched on directly at their components, so no fault has
        // to be set on the services and none has to be mended before the chat.
        Finder.FindOrThrow<ConnectivityIcon>().SetVisible(true);
        Host.RunSeconds(1);
        SavePicture("online-reconnecting");
        Finder.FindOrThrow<DisconnectWarningDisplay>().ToggleDisconnectWarning(true);
        Host.RunSeconds(1);
        SavePicture("online-offline");

        Press("Chat");
        Host.RunSeconds(1);
        Host.Click(Scenes.Find<ChatView>()!.messageInput.gameObject);
        Host.Type("Good evening to you! I have wound the clock.\nLet us play\nNext");
        Host.RunSeconds(2);
        SavePicture("online-chat");
        // The point is a share of the window, so it moves with the test case: at 960 by 600 it is
        // (595.2, 60).
        Host.MoveMouse(new Vector2(width * 0.62f, height * 0.1f));
        Host.RunSeconds(2);
        SavePicture("online-chat-preview");
    }

    [Test]
    public void Way_out_and_results()
    {
        SitDown(new() { ["victoryScore"] = "16" });
        Press("Settings");
        Host.RunSeconds(1);
        SavePicture("online-settings");
        Press("Back to the game");
        Game.Play();
        Host.RunSeconds(3);
        SavePicture("online-results");
        Game.ConfirmResults();
        Host.RunSeconds(1);
        SavePicture("online-after");
    }

    [Test]
    public void Start_by_a_link()
    {
        BeginMatch();
        CommandLine = ["--link", Link];
        // Link and fault are both set before the restart, because the restarted game is the one
        // that has to meet them.
        Services.Break(Fault.Slow, "createplayersession");
        Game.Restart();
        Host.RunSeconds(5);
        SavePicture("online-link");
    }
}

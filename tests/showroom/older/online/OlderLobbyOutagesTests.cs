/*
 * Breaks the lobby service in four ways and checks what the player reads and where they end up.
 * One test breaks it before the login, so entering the lobby fails. The other logs in and walks to
 * a screen with a sound lobby, and breaks it just before the request. Faults stay in force until
 * Services.Mend, so the order of breaking, pressing, reading and mending decides what is tested.
 */
using ravirorade.menus;
using Services;
using Stage.Drawing;
using tricks.menus;
using vorn.src.menus;

namespace Tests;

/// <summary>All that the older screens ask of the lobby, while it is slow, refuses, breaks off or answers with somebody's web page.</summary>
public sealed class OlderLobbyOutagesTests : OlderOnlineTest
{
    private const string Lost = "other players are out of reach";
    private const string Late = "took too long";
    private const string Closed = "takes no requests";

    [TestCase(Fault.Slow)]
    [TestCase(Fault.Refusing)]
    [TestCase(Fault.Cut)]
    [TestCase(Fault.Garbled)]
    public void Who_can_not_enter_reads_so_once_and_can_go_on(Fault fault)
    {
        Services.Break(fault, "lobby");
        Open();
        LogInMira();
        Read(Lost);
        // Twenty more seconds give a second message time to turn up before the menu is awaited.
        Host.RunSeconds(20);
        AwaitScreen<GameSelectMenu>();
        Game.TakeErrors();
    }

    /// <summary>
    /// A cut leads back to GameSelectMenu, because the connection is gone before the button is
    /// pressed; the other faults leave the player on the screen they asked from.
    /// </summary>
    [TestCase("create", Fault.Slow, Late, typeof(ConfigureGameDialog))]
    [TestCase("create", Fault.Refusing, Closed, typeof(ConfigureGameDialog))]
    [TestCase("create", Fault.Cut, Lost, typeof(GameSelectMenu))]
    [TestCase("create", Fault.Garbled, Late, typeof(ConfigureGameDialog))]
    [TestCase("create by list", Fault.Garbled, Late, typeof(OnlineMatchSetupDialog))]
    [TestCase("join", Fault.Slow, Late, typeof(TricksRankedGameSelect))]
    [TestCase("join", Fault.Refusing, Closed, typeof(TricksRankedGameSelect))]
    [TestCase("join", Fault.Garbled, Late, typeof(TricksRankedGameSelect))]
    [TestCase("join locked", Fault.Slow, Late, typeof(TricksRankedGameSelect))]
    [TestCase("join locked", Fault.Refusing, Closed, typeof(TricksRankedGameSelect))]
    [TestCase("join locked", Fault.Cut, Lost, typeof(GameSelectMenu))]
    [TestCase("join locked", Fault.Garbled, Late, typeof(TricksRankedGameSelect))]
    public void Each_request_ends_in_one_message_and_a_screen_that_works(string request, Fault fault, string message, Type screen)
    {
        LogIn();
        // The walk comes before the fault, since Bobby's game and the list of games need a lobby
        // that answers.
        GoTo(request);
        // An open connection is cut before anything can be asked.
        Services.Break(fault, "lobby");
        if (fault != Fault.Cut)
            Press(request.StartsWith("create") ? "Create the game" : request == "join" ? "Join" : "Join the game");
        Read(message);
        Services.Mend();

        // The type is compared exactly, so a derived screen would not do, and the list pattern
        // demands that nothing else is showing.
        Game.RunUntil(() => Showing is [var only] && only.GetType() == screen && !IsInputBlocked);
        Host.RunSeconds(5);
        Assert.That(Showing, Has.Count.EqualTo(1));
        Game.TakeErrors();
    }

    private void GoTo(string request)
    {
        switch (request)
        {
            case "create":
                Show<ConfigureGameDialog>();
                break;
            case "create by list":
                Show<OnlineMatchSetupDialog>();
                break;
            default:
                // "join" makes an open game, with null for its password. "join locked" sets
                // "moon", so its first press of "Join" opens the prompt, and the request itself
                // goes out with "Join the game".
                BobbyInLobby().Create(password: request == "join" ? null : "moon");
                Show<TricksRankedGameSelect>();
                Control("Join");
                if (request == "join")
                    break;
                Press("Join");
                AwaitScreen<GamePasswordPromptDialog>();
                Host.Type("moon");
                break;
        }
    }
}

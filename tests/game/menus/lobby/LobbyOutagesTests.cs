using ravirorade.menus;
using ravirorade.menus.prompts;
using Services;
using Stage.Drawing;
using Stage.Input;
using zyv.core;
using zyv.core.ui.match.prompt.prompts;
using zyv.core.ui.prompt.prompts;

namespace Tests;

/// <summary>All that is asked of the lobby, while it is slow, refuses, breaks off or answers with somebody's web page.</summary>
public sealed class LobbyOutagesTests : LobbyFlowTest
{
    private const string Lost = "no way to the other players";
    private const string Late = "took too long";
    private const string Closed = "takes no requests";

    private static readonly Dictionary<string, Action<LobbyOutagesTests>> Requests = new()
    {
        ["enter"] = test => test.Press("Play online"),
        ["create"] = test => test.Press("Create the game"),
        ["join"] = test => test.Press("Join the game"),
        ["leave"] = test => test.Press("Cancel the game"),
    };

    [TestCase("enter", Fault.Slow, Lost, typeof(LandingPrompt))]
    [TestCase("enter", Fault.Refusing, Lost, typeof(LandingPrompt))]
    [TestCase("enter", Fault.Cut, Lost, typeof(LandingPrompt))]
    [TestCase("enter", Fault.Garbled, Lost, typeof(LandingPrompt))]
    [TestCase("create", Fault.Slow, Late, typeof(OnlineMatchesPrompt))]
    [TestCase("create", Fault.Refusing, Closed, typeof(OnlineMatchesPrompt))]
    [TestCase("create", Fault.Cut, Lost, typeof(LandingPrompt))]
    [TestCase("create", Fault.Garbled, Late, typeof(OnlineMatchesPrompt))]
    [TestCase("join", Fault.Slow, Late, typeof(WaitingForPlayersPrompt))]
    [TestCase("join", Fault.Refusing, Closed, typeof(WaitingForPlayersPrompt))]
    [TestCase("join", Fault.Cut, Lost, typeof(LandingPrompt))]
    [TestCase("join", Fault.Garbled, Late, typeof(WaitingForPlayersPrompt))]
    [TestCase("leave", Fault.Slow, Late, typeof(OnlineMatchesPrompt))]
    [TestCase("leave", Fault.Refusing, Late, typeof(OnlineMatchesPrompt))]
    [TestCase("leave", Fault.Cut, Lost, typeof(LandingPrompt))]
    [TestCase("leave", Fault.Garbled, Late, typeof(OnlineMatchesPrompt))]
    public void Each_ends_in_one_message_and_a_menu_that_works(string request, Fault fault, string message, Type menu)
    {
        GoTo(request);
        Services.Break(fault, "lobby");

        // An open connection is cut before anything can be asked.
        if (fault != Fault.Cut || request == "enter")
            Requests[request](this);
        Read(message);
        Services.Mend();

        // After a minute the slow lobby would deal with the request all the same, and a game that is joined begins.
        Host.RunSeconds(20);
        Assert.That((Prompts.Count, Prompts[^1].GetType()), Is.EqualTo((1, menu)));
        if (menu != typeof(LandingPrompt))
            Press("back");
        if (menu != typeof(WaitingForPlayersPrompt))
            Press("Play online");
        Await<OnlineMatchesPrompt>();
        Host.RunSeconds(1);
        Assert.That(Prompts, Has.Count.EqualTo(1));
        Game.TakeErrors();
    }

    [Test]
    public void Its_message_waits_until_a_request_to_another_service_no_longer_covers_it([Values] bool isFormOpen)
    {
        EnterLobby();
        Press("Friends");
        Services.Break(Fault.Slow, "social");
        Press("Add a friend");
        Await<AddFriendPrompt>();
        Host.Type("Bobby+1002");
        if (isFormOpen)
            LoseLobby();
        Host.Press(Key.Enter);
        Await<Spinner>();
        if (!isFormOpen)
            LoseLobby();
        Game.RunUntil(() =>
        {
            Assert.That(Prompts.OfType<Spinner>().Any() && Prompts.OfType<FlavoredDismissablePrompt>().Any(), Is.False);
            return !Prompts.OfType<Spinner>().Any();
        });
        Services.Mend();

        Read("invitation didn't get through");
        Read(Lost);
        Host.RunSeconds(3);
        Assert.That(Prompts.OfType<FlavoredDismissablePrompt>(), Is.Empty);
        Game.TakeErrors();

        void LoseLobby()
        {
            Services.Break(Fault.Cut, "lobby");
            Game.RunUntil(static () => !Finder.FindOrThrow<ZOVLobbyGameProvider>().Initialized);
            Host.RunSeconds(1);
        }
    }

    private void GoTo(string request)
    {
        if (request == "enter")
        {
            LogInForGood();
            return;
        }
        EnterLobby(() => Opposite.Create());
        Press(request == "join" ? "View" : "Create a game");
        if (request != "leave")
            return;
        Press("Create the game");
        Await<WaitingForPlayersPrompt>();
    }
}

using ravirorade.match.commands;
using ravirorade.vesk.data;
using Services;
using Tricks.Solo;
using zyv.core;
using zyv.core.notifications;
using zyv.core.ui.prompt.prompts;

namespace Tests;

/// <summary>Mira has two online games with Bobby. While she sits at one table, he begins to wait for her at the other.</summary>
public sealed class SeveralGamesTests : LobbyFlowTest
{
    private PeerMatch? otherTable;

    [TearDown]
    public void LeaveOtherTable() => otherTable?.Dispose();

    [Test]
    public void Who_leaves_a_table_hears_at_once_of_another_game_that_waits()
    {
        SitDown();
        Game.Leave();
        Await<ConfirmOrDenyPrompt>();
        Assert.That(Words, Has.Some.Contains("Bobby is waiting for your next card"));
    }

    [Test]
    public void A_table_tells_of_another_game_that_waits_and_leads_there([Values] bool isOnline)
    {
        SitDown(isOnline);
        Press("Your turn in another game");
        Await<ConfirmOrDenyPrompt>();
        Press("Play now");
        Game.RunUntil(() => Game.IsAtTable);
    }

    /// <summary>Past the lobby, whose connection stays open meanwhile.</summary>
    /// <param name="isOnline">Otherwise against the computer, for which she has another name.</param>
    private void SitDown(bool isOnline = true)
    {
        EnterLobby();
        Finder.FindOrThrow<Notifications>().Request();
        var other = Services.BeginGame(Bobby.Account, Mirabelle, seed: 7).GameID;
        Await<ConfirmOrDenyPrompt>();
        Press("Not now");
        if (isOnline)
            Game.Run(new ZOVPlayTurnCommand(Services.BeginGame(Mirabelle, Bobby.Account, seed: 7).GameID!, 0, ZOVMatchTypes.CasualType));
        else
            Game.Start(Setups.Solo());
        Assert.That(Game.RunToChoice());
        otherTable = Bobby.Play(other);
        Host.RunSeconds(12);
    }
}

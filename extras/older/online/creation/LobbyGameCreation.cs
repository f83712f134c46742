using System.Collections;
using marro.src.account;
using Networking.game;
using Networking.lobby;
using Networking.lobby.responses;
using ravirorade.menus.commands;
using Stage;
using Vesk.utils.localization;
using vorn.src.menus;
using vorn.src.preferences;
using zyv.core;
using zyv.core.commands;
using zyv.core.session;
using zyv.core.session.commands;

namespace ravirorade.menus;

/// <summary>Has the lobby open a new game, and tells the player if there is none in the end.</summary>
/// <param name="dialog">Where the player waits for it.</param>
/// <param name="created">Takes the new game, if the player still is there.</param>
internal sealed class LobbyGameCreation(DialogRenderer dialog, CreateLobbyGame request, Action<ZYVPendingGameMetadata> created) : Command
{
    private const float LongestWait = 30;

    /// <summary>The name that the servers know a player's game by.</summary>
    public static string NameOfGame => $"{(string)Prefs.RememberedScreenname}'s Game";

    protected override IEnumerator execute()
    {
        // It refuses a new game by the same message as a seat in an old one.
        Finder.FindOrThrow<RankedGameSelect>().SetLobbyView(null);
        var creation = new WriteToSessionAndAwaitResponse<LobbyGameAdded, LobbyJoinFailed>(
            SessionProvider.Find(), request, static added => added.Account?.accountID == AccountUtils.GetLocalAccountID());
        yield return creation.InterruptAfter(LongestWait).WithSpinner();
        if (!dialog.IsLive())
            yield break;
        if (creation.SuccessResponse?.GameSession is { } game)
            created(game);
        else if (creation.FailureResponse is { } refusal)
            Say(LobbyStep.ReasonFor(refusal).ID);
        else if (creation.ResponseResult == SessionResponseResult.NONE)
            Say("disconnect.timeout");
    }

    private void Say(string key) => dialog.Push<ErrorDialog>().WithMessage(L.LT(key));
}

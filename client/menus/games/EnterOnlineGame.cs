using System.Collections;
using marro.src.account;
using ravirorade.match.commands;
using Stage;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.commands;

namespace ravirorade.menus.commands;

/// <summary>
/// Takes the player from the menus to the table of an online game. If that fails, the player has read why by the end. Whoever is on the
/// way to another table already, or sits there, stays there: this game waits among the player's own. Its status tells only of the login.
/// </summary>
/// <param name="start">A <see cref="ZOVPlayTurnCommand"/>, or a <see cref="PlayVeskOnlineMatch"/>.</param>
public sealed class EnterOnlineGame(FailableCommand start) : FailableCommand, ILeadsElsewhere
{
    /// <inheritdoc cref="ContinueGameFailed.OfferedAgain"/>
    public GameID? OfferedAgain { get; init; }

    protected override IEnumerator execute()
    {
        // A lobby that was lost has taken the account along. At the table the game would count for nobody.
        if (!AccountUtils.IsLoggedIn())
        {
            var login = new LoginIfNeeded(onlyAuto: false);
            yield return login;
            Outcome = login.Status();
            if (Outcome.Failed)
                yield break;
        }

        if (Scenes.ActiveName != SceneNames.Menus || LobbySessionProvider.IsMatchStarting)
            yield break;
        yield return start.UntilTableCurtain();
        if (start.Status().Failed)
            Log.Warning($"Couldn't connect to game. Error: {start.Status()}");
        yield return new ContinueGameFailed(start.Status()) { OfferedAgain = OfferedAgain };
    }
}

using System.Collections;
using marro;
using ravirorade.utils;
using tricks.vesk.networking;
using Vesk;
using Vesk.utils.ids;
using Vesk.utils.localization;
using zyv.core.commands;
using zyv.core.data;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.commands;

/// <summary>
/// Asks whether the player gives up a game. Online the question may stay open while somebody plays on, and what could be called off is
/// lost by then. So after a yes the service tells how the game stands, and whoever would lose it after all is asked for that.
/// </summary>
/// <param name="game">None if it is played on this device.</param>
/// <param name="isFirstTrick">As far as this device knows.</param>
/// <param name="newQuestion">For a game in its first trick, or for one that is well under way.</param>
/// <param name="show">Ends with the answer, or with the scene.</param>
internal sealed class AskToGiveUp(GameID? game, bool isFirstTrick, Func<bool, ConfirmOrDenyPrompt> newQuestion, Func<ConfirmOrDenyPrompt, IEnumerator> show)
    : Command
{
    /// <summary>Asked after a yes: this device knows already, so the service need not tell.</summary>
    public Func<bool> IsCertain { get; init; } = static () => false;

    /// <summary>The player gives the game up, and has read what that costs.</summary>
    public bool IsAgreed { get; private set; }

    /// <summary>The player has said yes, but nobody knows what it would cost now.</summary>
    public bool IsUndecided { get; private set; }

    /// <summary>The player has said yes, but the game has ended meanwhile. Its result waits to be seen, and may be a win.</summary>
    public bool IsTooLate { get; private set; }

    /// <summary>The player's games, as they stood after the answer. None if they weren't asked for.</summary>
    public IReadOnlyList<SaveMetaData>? Games { get; private set; }

    protected override IEnumerator execute()
    {
        var question = newQuestion(isFirstTrick);
        yield return show(question);
        while (question.Result && game is not null && !IsCertain())
        {
            var (list, wait) = (new GetReconnectableGames(ZOVConstants.PlatformClient), new WaitForAnswer());
            yield return list.WhilePlayerWaits(wait);
            if (wait.IsGivenUp)
                yield break;
            IsUndecided = list.Status().Failed;
            if (IsUndecided)
                yield break;

            Games = list.Games;
            IsTooLate = list.FindEnded(game) is not null;
            if (IsTooLate)
                yield break;
            var found = Games.FirstOrDefault(each => each.gameID == game);
            if (!isFirstTrick || found is null || TricksGameResults.IsFirstTrick(found.turnNumber))
                break;

            isFirstTrick = false;
            question = newQuestion(isFirstTrick);
            question.PromptData!.GetOne<BasicName>().SetName(L.LT("multiplayer.calloff.late"));
            yield return show(question);
        }
        IsAgreed = question.Result;
    }
}

using tricks.vesk.actions.round;
using tricks.vesk.enums;
using Vesk;
using Vesk.actions;
using Vesk.attributes;

namespace tricks.vesk.actions;

/// <summary>The whole game: what happens before the first round, the rounds, and the results.</summary>
/// <param name="scenarioAction">What a scenario does first, in a resumed game too.</param>
public sealed class MatchAction(TricksMatch match, Action? scenarioAction) : TricksAction(match)
{
    public override IEnumerable<Action> execute()
    {
        if (scenarioAction is not null)
            yield return scenarioAction;

        if (TricksPlaymat.TurnMoment() == TricksTurnMoments.Setup)
            TricksPlaymat.SetAttribute(TricksAttributes.TurnMoment, TricksTurnMoments.StartRound);

        if (TricksMatch.IsRestart)
        {
            // The saved state can be older than what the players saw last, so they all see the game afresh.
            yield return ShowGame();
            yield return Fire(TricksEvents.GameResumed);

            // A round that is still to be dealt hands over by itself.
            if (TricksPlaymat.TurnMoment().IsDuringTurn())
                TricksMatch.HandOverAfresh(Match.CurrentPlayer());
        }
        else
        {
            yield return ShowGame();
            SaveNewGame();
            yield return Fire(TricksEvents.GameStarted);
        }

        // A saved round is played to its end, even if a treasure has brought somebody enough points already.
        if (TricksPlaymat.TurnMoment() != TricksTurnMoments.StartRound)
            yield return new RoundAction(TricksMatch);
        while (!TricksMatch.IsGameOver())
            yield return new RoundAction(TricksMatch);
        yield return TricksMatch.GetGameResults();
    }

    private SerializeGameState ShowGame() => new(TricksPlaymat, TricksMatch.Accounts, Match);

    private void SaveNewGame()
    {
        if (Match.KeepsSave)
            Match.SaveInitialState(Match.ActiveAccountID, ShowGame().GetState(), TricksMatch.Players.ConvertAll(Describe));
    }

    private static PlayerInfoSaveData Describe(TricksPlayer player) => new()
    {
        AccountID = player.AccountID,
        ScreenName = player.PlayerName,
        IsHuman = !player.IsAI,
        AILevel = player.GetAttributeValue(CoreAttributes.AILevel, 0),
    };
}

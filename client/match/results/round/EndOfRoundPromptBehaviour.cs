/*
 * Fills the labels of both sides from the prompt's entries when initialize runs, and closes the
 * prompt on Event_Next. OnStarted and initialize both ask for the match options, so their order
 * doesn't matter; a routine polls for them and keeps them in gameOptionsData. The options only
 * decide which chart names the result. A subclass can override Sides to change whose facts are
 * shown where.
 */
using System.Collections;
using ravirorade.data;
using Stage;
using Stage.UI;
using tricks.vesk.networking.effects;
using Vesk.utils.localization;
using zyv.core.match;
using zyv.core.ui.prompt.behaviours;

namespace tricks.match;

/// <summary>Writes a round's summary for both sides of the table. People choose their names, so those labels should be raw.</summary>
public class EndOfRoundPromptBehaviour : PromptBehaviour<EndOfRoundPrompt>, IOnStarted
{
    [Authored] public Label localPlayerName = null!;
    [Authored] public Label localPlayerTricksTaken = null!;
    [Authored] public Label localPlayerRoundPoints = null!;
    [Authored] public Label localPlayerTreasuresTaken = null!;
    [Authored] public Label localPlayerResultsDescription = null!;
    [Authored] public Label localPlayerTotalPoints = null!;

    [Authored] public Label opponentPlayerName = null!;
    [Authored] public Label opponentPlayerTricksTaken = null!;
    [Authored] public Label opponentPlayerRoundPoints = null!;
    [Authored] public Label opponentPlayerTreasuresTaken = null!;
    [Authored] public Label opponentPlayerResultsDescription = null!;
    [Authored] public Label opponentPlayerTotalPoints = null!;

    /// <summary>
    /// Null until WaitForOptions has found the match. ScoreChart accepts null and gives the
    /// standard chart, so Fill needs no check.
    /// </summary>
    protected GameOptionsData? gameOptionsData;

    /// <summary>Whose facts go into the labels of the local player, and whose into the opponent's.</summary>
    protected virtual (EntityComponent Local, EntityComponent Opponent) Sides =>
        (TricksEntities.Find().GetLocalPlayer(), TricksEntities.Find().GetOpponentPlayer());

    public void OnStarted() => FindOptions();

    public void Event_Next() => Prompt.Dismiss();

    protected override void initialize()
    {
        FindOptions();
        Fill(Sides.Local,
            localPlayerName, localPlayerTricksTaken, localPlayerRoundPoints,
            localPlayerTreasuresTaken, localPlayerResultsDescription, localPlayerTotalPoints);
        Fill(Sides.Opponent,
            opponentPlayerName, opponentPlayerTricksTaken, opponentPlayerRoundPoints,
            opponentPlayerTreasuresTaken, opponentPlayerResultsDescription, opponentPlayerTotalPoints);
    }

    /// <summary>
    /// Throws if no entry has the player's id, so the prompt must hold one for both sides; an empty
    /// list won't do.
    /// </summary>
    protected EndOfRoundEffectEntry EntryOf(EntityComponent player) => Prompt.PlayerEntries.First(entry => entry.accountID == player.OwningPlayerID);

    /// <summary>
    /// Points and treasures stay apart here, while EndOfGamePromptBehaviour adds them up: 6 points
    /// and 2 treasures are 8 there.
    /// </summary>
    private void Fill(EntityComponent player, Label name, Label tricks, Label points, Label treasures, Label band, Label total)
    {
        var entry = EntryOf(player);
        name.Text = entry.playerName.AsPlayerName();
        // Exactly 1 takes the singular text; 0 uses the other one, as 2 does.
        tricks.Text = L.LT(entry.tricksWon == 1 ? "match.endofround.tricks.one" : "match.endofround.tricks", entry.tricksWon);
        points.Text = L.LT("match.endofround.points", entry.endOfRoundPoints);
        treasures.Text = L.LT("match.endofround.treasures", entry.treasuresTaken);
        band.Text = gameOptionsData.ScoreChart().BandName(entry.tricksWon);

        // The rules have added the round's points by now.
        total.Text = $"{player.GetOne<PlayerData>().Points}";
    }

    private void FindOptions()
    {
        // Once the options are known, a further call starts no routine.
        if (gameOptionsData is null)
            StartRoutine(WaitForOptions());
    }

    private IEnumerator WaitForOptions()
    {
        // The field is assigned in the condition itself, so the loop ends with the options already
        // stored.
        while ((gameOptionsData = MatchOptions.TryFind()) is null)
            yield return null;
    }
}

/*
 * Carries one player's name, win flag and account from GameResultsCommand, which adds one for each
 * result entry, to the dialog that lists them.
 */
using Vesk.utils.ids;
using zyv.core.data;

/// <summary>One player's line in the list of results.</summary>
public sealed class GameResultsPlayerData(string? playerName, bool didWin, AccountID? accountID) : DataComponent
{
    public readonly string? playerName = playerName;
    public readonly bool didWin = didWin;
    public readonly AccountID? accountID = accountID;

    public override string ToString() => $"PlayerName: {playerName}\nAccountID: {accountID}\nWinner: {didWin}\n";
}

/*
 * Yields one message with the entities under the playmat, the accounts and the game's identifier,
 * or nothing without an audience.
 */
using Vesk.entities;
using Vesk.messages;
using Vesk.utils.ids;

namespace Vesk.actions;

/// <summary>Sends the whole game as it stands when the action runs.</summary>
public sealed class SerializeGameState(Entity playmat, IEnumerable<AccountID> playerAccounts, Match m) : Action(m)
{
    /// <summary>
    /// Copied at construction, so later changes to the caller's collection don't show, whereas the
    /// entities are read at each GetState.
    /// </summary>
    private readonly AccountID[] playerAccounts = [.. playerAccounts];

    public SerializedGameState GetState() => new()
    {
        Entities = playmat.Serialize(),
        PlayerAccounts = playerAccounts,
        GameOptions = [],
        GameID = Match.GameID,
    };

    public override IEnumerable<Action> execute()
    {
        if (Match.HasAudience)
            yield return GetState().Send(Match);
    }
}

using System.Collections;
using ravirorade.camera;
using tricks.match;
using Vesk.actions;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;
using zyv.core.match.commands;
using zyv.core.match.data;

namespace ravirorade.match.commands;

/// <summary>Holds the match up until the device has changed hands.</summary>
[method: MessageCommandConstructor]
public sealed class PassToPlayerCommand(PassToPlayer msg) : Command
{
    private readonly AccountID newAccountID = msg.AccountID!;
    private readonly string? newName = msg.Username;

    // The message names a player by an attribute that ours don't have.
    private string Name =>
        (EntitiesProvider.Find().Entities as SeatedEntities)?.PlayersByAccountID.GetValueOrDefault(newAccountID)?.TryGetOne<PlayerData>()?.Name
        ?? newName ?? "";

    protected override IEnumerator execute()
    {
        var match = MatchModel.Find();
        yield return Finder.FindOrThrow<PassAndPlayDialogRenderer>().Show(Name, newAccountID);
        yield return match.PassToNewPlayer(newAccountID);
        yield return Finder.FindOrThrow<BaseCameraManager>().LoadPosition();
    }
}

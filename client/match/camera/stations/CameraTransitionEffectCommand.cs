using System.Collections;
using System.Globalization;
using Vesk.messages.effect;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;
using zyv.core.match.commands;
using zyv.core.match.data;

namespace marro;

/// <summary>Takes the camera to the station that the rules name, and holds the match up until it has rested there.</summary>
[method: MessageCommandConstructor]
public sealed class CameraTransitionEffectCommand(CameraTransitionEffect message) : Command
{
    protected override IEnumerator execute()
    {
        var entities = Finder.FindOrThrow<EntitiesProvider>().Entities;
        var camera = Finder.FindOrThrow<EnvironmentCameraManager>();

        var station = message.CameraID ?? "";
        if (message.PlayerID is { } player)
            station = station.Replace("{0}", SeatOf(player, entities).ToString(CultureInfo.InvariantCulture));

        yield return camera.TransitionTo(station);
        if (message.DelayAfter > 0)
            yield return new Delay(message.DelayAfter);
    }

    /// <summary>-1 for a stranger, for whom a board game's mirror would name the first seat.</summary>
    private static int SeatOf(AccountID player, Entities entities) => entities is SeatedEntities seated
        ? Array.IndexOf(seated.PlayerAccounts, player)
        : throw new InvalidOperationException($"A {entities.GetType().Name} has no seats that the camera could turn to.");
}

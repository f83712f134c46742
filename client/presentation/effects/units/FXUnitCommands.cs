using System.Collections;
using marro.match.hud;
using Networking.game.messages.effect;
using Stage;
using Stage.Animation;
using Vesk.messages.effect;
using zyv.core;
using zyv.core.commands;
using zyv.core.match.commands;

namespace marro;

/// <summary>Deals with an effect that the rules name by its key: one of the view at which it plays, or else one of the table's.</summary>
public class FXUnitCommand(FXUnitMessage message) : Command
{
    protected string Key => message.FX ?? "";

    /// <summary>None if nothing there offers effects. Where a location is named, there must be a view.</summary>
    protected FXHelper? FindSpawner() => message.LocationID is { } location
        ? Finder.FindOrThrow<ViewManager>().ViewFor(location).Get<FXHelper>()
        : Finder.FindOrThrow<HighlightRenderer>().helperForKey(Key);

    protected override IEnumerator execute()
    {
        yield return null;
    }
}

/// <summary>Spawns one. The match waits for it only if the message says so, and at most as long as it is there.</summary>
[method: MessageCommandConstructor]
public sealed class PlayFXUnitCommand(PlayFXUnit message) : FXUnitCommand(message)
{
    protected override IEnumerator execute()
    {
        if (FindSpawner() is not { } spawner || spawner.SpawnInternal(Key) is not { } unit)
            yield break;

        // Also without a text: a pooled unit still has the last one.
        if (unit is FXUnitWithLabel labelled)
            labelled.label.Text = message.Text?.DisplayText ?? "";
        else if (message.Text is { } text)
            Log.Error($"{unit} can't show \"{text}\". Make it a {nameof(FXUnitWithLabel)}.");
        if (message.Persist)
        {
            // Nobody could take away the one whose place it takes.
            spawner.GetSpawnedFX(Key)?.TransitionOut();
            spawner.Persist(Key, unit);
        }
        if (message.ShouldBlock)
            yield return unit.WaitForSignal(Signals.Unblock);
    }
}

/// <summary>Lets one go that was spawned to stay.</summary>
[method: MessageCommandConstructor]
public sealed class DespawnFXUnitCommand(DespawnFXUnit message) : FXUnitCommand(message)
{
    protected override IEnumerator execute()
    {
        FindSpawner()?.FXDespawnPersisted(Key);
        return base.execute();
    }
}

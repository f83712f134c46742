using System.Collections;
using marro.match.hud;
using Stage;
using Stage.Animation;
using zyv.core;
using zyv.core.commands;

namespace marro;

/// <summary>Spawns an effect that is registered with the <see cref="HighlightRenderer"/>. Nothing happens if none has that key.</summary>
public sealed class CutScenePlayFX : CutSceneAction
{
    [Authored]
    public string viewKey = "";

    /// <summary>Whether it lasts until the effect unblocks, or has gone.</summary>
    [Authored]
    public bool blockOnAnimation;

    public override string ToString() => $"Play FX{viewKey}";

    public override Command Play() => Spawn().AsCommand();

    private IEnumerator Spawn()
    {
        var unit = Finder.FindOrThrow<HighlightRenderer>().helperForKey(viewKey)?.SpawnInternal(viewKey);
        if (unit is not null && blockOnAnimation)
            yield return unit.WaitForSignal(Signals.Unblock);
    }
}

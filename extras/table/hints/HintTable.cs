/*
 * Routes a hint to the view for its flavour: the hinter's own first, spawned from its prefab if
 * need be, then the fallback's. The view in use is kept in the hint's record, which HintView
 * empties when the hint completes, so the next hint spawns afresh.
 */
using Stage;

namespace marro;

/// <summary>What both kinds of hinter share: their hint views by flavour, and another hinter's for the flavours that they lack.</summary>
internal sealed class HintTable
{
    private readonly Component hinter;
    private readonly List<HintViewModel> hints;
    private readonly LocalDataManager<string, HintViewModel> hintMap;

    public HintTable(Component hinter, List<HintViewModel> hints)
    {
        (this.hinter, this.hints, hintMap) = (hinter, hints, new(hints));
        poolable = hinter.GetAbove<PoolableItem>()
            ?? throw new InvalidOperationException($"{hinter} needs a view or a {nameof(PoolableItem)} on or above its object.");
        poolable.OnDespawn.Add(Clear);
        foreach (var hint in hints)
            hint.instance.OrNone()?.Init(hint, local: true);
    }

    public PoolableItem poolable { get; }

    /// <summary>Until the hinter goes back to its pool.</summary>
    public HintTable? Fallback { get; set; }

    public void SetHint(string flavor, string strength, bool value) => FindView(flavor)?.SetHint(strength, value);

    public void SetTrigger(string flavor, string trigger) => FindView(flavor)?.SetTrigger(trigger);

    /// <summary>
    /// A destroyed hinter spawns nothing more, but its fallback is still asked. Fallbacks may
    /// chain, and must not form a ring.
    /// </summary>
    private HintView? FindView(string flavor) => (hinter.IsLive() ? FindOwnView(flavor) : null) ?? Fallback?.FindView(flavor);

    private HintView? FindOwnView(string flavor)
    {
        if (hintMap.Get(flavor) is not { } hint)
            return null;
        // In Instance mode a missing view gives null, which leads on to the fallback.
        if (hint.instance.IsLive() || hint.instantiationMode != HintViewModel.InstantiationMode.Prefab)
            return hint.instance.OrNone();

        hint.instance = poolable.Manager.Spawn(hint.prefab!, poolable, hint.container.OrNone() ?? hinter.transform);
        // Without its record the view would ignore OnHintComplete and stay.
        hint.instance.Init(hint, local: false);
        return hint.instance;
    }

    private void Clear(PoolableItem poolable)
    {
        // Views marked local ignore this call and remain for the next spawn.
        foreach (var hint in hints)
            hint.instance.OrNone()?.OnHintComplete();
        Fallback = null;
    }
}

using Stage;
using zyv.core;

namespace marro;

/// <summary>
/// Shows one hint beside an <see cref="ObelView"/>, whose animator has a flag for each strength. End the clip that takes the hint
/// away with <see cref="OnHintComplete"/> or <see cref="OnHintCompleteOnStrength"/>: a view that was made for the hint then goes.
/// </summary>
public sealed class HintView : Component
{
    private HintViewModel? data;

    /// <summary>It is part of its hinter's template, and stays.</summary>
    public bool local { get; private set; }

    private ObelView view => field ??= this.GetComponentOrThrow<ObelView>();

    public void Init(HintViewModel record, bool local) => (data, this.local) = (record, local);

    public void SetHint(string strength, bool value) => view.SetBool(strength, value);

    public void SetTrigger(string trigger) => view.PlayTrigger(trigger);

    public void OnHintComplete()
    {
        if (local || data is null)
            return;
        (data.instance, data) = (null, null);
        view.DestroyNow();
    }

    /// <summary>The hint may have been lit again while it was still going out.</summary>
    public void OnHintCompleteOnStrength(string strength)
    {
        if (!view.GetBool(strength))
            OnHintComplete();
    }
}

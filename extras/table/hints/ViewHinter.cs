using Stage;

namespace marro;

/// <summary>Shows hints on a view that has no entity, such as a button. Whoever wants to light one needs this object itself.</summary>
public sealed class ViewHinter : Component, IHintTaker, IFallbackable<ViewHinter>
{
    [Authored]
    public List<HintViewModel> hints = [];

    private HintTable hintTable => field ??= new(this, hints);

    public void SetHint(string flavor, string strength, bool value) => hintTable.SetHint(flavor, strength, value);

    public void SetTrigger(string flavor, string trigger) => hintTable.SetTrigger(flavor, trigger);

    public void AddFallback(ViewHinter fallback) => hintTable.Fallback = fallback.hintTable;

    public void RemoveFallback() => hintTable.Fallback = null;
}

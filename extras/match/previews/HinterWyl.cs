using Stage;
using Stage.Animation;
using Stage.Events;

namespace ravirorade.wyl;

/// <summary>Tells an animator at once that the pointer is on its object, and leaves other previews open.</summary>
public sealed class HinterWyl : BaseWyl, IOnCreated
{
    [Authored]
    public Animator animator = null!;

    /// <summary>The animator's flag.</summary>
    [Authored]
    public string mouseoverName = "Mouseover";

    void IOnCreated.OnCreated() => (isWylExclusive, wylDelay) = (false, 0);

    protected override void initWyl(PointerEventData? eventData) => animator.SetBool(mouseoverName, true);

    protected override void endWyl() => animator.OrNone()?.SetBool(mouseoverName, false);
}

using System.Collections;
using Stage;
using Stage.Animation;

namespace zyv.core.animation;

/// <summary>
/// Beside an animator: lets code wait until a clip signals <see cref="Signals.Unblock"/>. There is no time-out, so every clip
/// that is waited for must send it.
/// </summary>
public class BlockingAnimation : Component, IHearsSignals, IOnDeactivated
{
    public bool Blocking { get; set; } = true;

    public void BlockAnimation()
    {
        if (!gameObject.IsActive)
            Log.Warning($"BlockAnimation was called on the inactive object {Name}.");
        Blocking = true;
    }

    public void UnblockAnimation() => Blocking = false;

    void IHearsSignals.HearSignal(string signal)
    {
        if (signal == Signals.Unblock)
            UnblockAnimation();
    }

    void IOnDeactivated.OnDeactivated() => UnblockAnimation();

    private protected IEnumerator BeginAndBlock(Action begin, bool logsEveryFrame)
    {
        begin();
        while (Blocking)
        {
            if (logsEveryFrame)
                Log.Info($"{Name} is blocking...");
            yield return null;
        }
    }
}

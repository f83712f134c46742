using ravirorade.utils;
using Stage;
using Stage.Input;
using Vesk.utils.ids;

namespace ravirorade.wyl;

/// <summary>Something that keeps the previews closed for a while, such as a card that is being dragged.</summary>
public interface IWylDisabler;

/// <summary>
/// Steps all previews of a scene in one loop, so that none needs a frame of its own. Of the exclusive ones it lets one be open, and
/// it lets none open while somebody keeps them closed.
/// </summary>
public sealed class WylManager : Component, IEveryFrame
{
    /// <summary>For how many seconds a click or a turn of the wheel puts an open preview away. With 0 it stays.</summary>
    [Authored]
    public float resetDelay = 1;

    private readonly List<BaseWyl> allWyl = [];
    private readonly List<string> shownEntities = [];
    private readonly Disabler<IWylDisabler> wylDisabledSources = new();
    private BaseWyl? current;

    /// <summary>A card is shown large. Gives the text of its entity's id.</summary>
    public event Action<string>? OnWylBegin;

    /// <summary>Follows each <see cref="OnWylBegin"/>, with the same text.</summary>
    public event Action<string>? OnWylEnd;

    public bool IsWylEnabled => !wylDisabledSources.IsDisabled();

    /// <summary>Between the two events of that entity.</summary>
    public bool IsShown(EntityID entity) => shownEntities.Contains($"{entity}");

    public void RegisterWyl(BaseWyl wyl)
    {
        if (allWyl.Contains(wyl))
            Log.Error("Attempted to register the same WyL twice to WylManager, this should never happen!");
        else
            allWyl.Add(wyl);
    }

    public void UnregisterWyl(BaseWyl wyl)
    {
        if (!allWyl.Remove(wyl))
            Log.Warning("Attempted to unregister an already unregistered WyL.");
    }

    /// <summary>Those that are open take it for the pointer's leaving: they don't come back by themselves.</summary>
    public void DisableWyl(IWylDisabler source)
    {
        foreach (var wyl in allWyl.FindAll(static wyl => wyl.WylActive))
            wyl.OnPointerExit(null);
        wylDisabledSources.RegisterDisabler(source);
    }

    public void EnableWyl(IWylDisabler source) => wylDisabledSources.UnregisterDisabler(source);

    /// <summary>Closes the exclusive preview that opened before this one.</summary>
    public void SetCurrent(BaseWyl wyl)
    {
        if (current != wyl && current is { WylActive: true })
            current.OnPointerExit(null);
        current = wyl;
    }

    internal void AnnounceBegin(string entityId)
    {
        shownEntities.Add(entityId);
        OnWylBegin?.Invoke(entityId);
    }

    internal void AnnounceEnd(string entityId)
    {
        shownEntities.Remove(entityId);
        OnWylEnd?.Invoke(entityId);
    }

    void IEveryFrame.EveryFrame()
    {
        var putsAway = resetDelay > 0 && (Mouse.WasPressed() || Mouse.Wheel.Y != 0 || HasFingerLanded());

        // By index: what a preview shows may have previews of its own.
        for (var i = 0; i < allWyl.Count; i++)
        {
            if (allWyl[i] is not { IsActiveAndEnabled: true } wyl)
                continue;
            wyl.Step();
            if (putsAway && wyl.WylActive)
                wyl.Postpone(resetDelay);
        }
    }

    private static bool HasFingerLanded()
    {
        for (var i = 0; i < Touches.All.Count; i++)
        {
            if (Touches.All[i].Phase == TouchPhase.Began)
                return true;
        }
        return false;
    }
}

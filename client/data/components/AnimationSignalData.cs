using zyv.core.data.readonlyWrappers;

namespace zyv.core.data;

/// <summary>Carries animation parameters from a model to whatever animates it. A clone shares them with its original.</summary>
public class AnimationSignalData : VersionedDataComponent
{
    private readonly HashSet<string> setBoolParams = [];
    private readonly HashSet<string> pendingTriggerParams = [];

    public AnimationSignalData()
    {
        SetBools = new(setBoolParams);
        PendingTriggers = new(pendingTriggerParams);
    }

    /// <summary>Those that are true.</summary>
    public ReadOnlyHashSet<string> SetBools { get; }

    public ReadOnlyHashSet<string> PendingTriggers { get; }

    public void SetBool(string param, bool value)
    {
        if (value)
            setBoolParams.Add(param);
        else
            setBoolParams.Remove(param);
        markDirty();
    }

    public void SetTrigger(string param)
    {
        pendingTriggerParams.Add(param);
        markDirty();
    }

    /// <summary>For the receiver, once it has fired them.</summary>
    public void ConsumeTriggers()
    {
        pendingTriggerParams.Clear();
        markDirty();
    }

    public override string ToString() => $"AnimationSignalData: {string.Join(", ", setBoolParams)}";
}

namespace zyv.core.settings.serverSettings.save;

/// <summary>One change on its way to the server. Whoever made it can watch how it goes.</summary>
public abstract class SaveRequest : ISaveSettingRequest
{
    public bool Completed { get; private set; }

    public bool Success { get; private set; }

    public abstract void ApplyTo(IDictionary<int, int> map);

    internal void Complete(bool success) => (Completed, Success) = (true, success);
}

public sealed class SaveOne(int key, int value) : SaveRequest
{
    public override void ApplyTo(IDictionary<int, int> map) => map[key] = value;
}

public sealed class DeleteOne(int key) : SaveRequest
{
    public override void ApplyTo(IDictionary<int, int> map) => map.Remove(key);
}

/// <summary>There was nothing to save, and that is done.</summary>
public sealed class SaveNoop : SaveRequest
{
    public SaveNoop() => Complete(success: true);

    public override void ApplyTo(IDictionary<int, int> map) { }
}

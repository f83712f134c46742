namespace zyv.core.settings;

/// <summary>A fixed value, for whoever asks for a setting.</summary>
public class RuntimeSetting<T>(T val) : ISetting<T>
{
    public ulong Version => 1;

    public T Get() => val;

    object? ISetting.Get() => val;
}

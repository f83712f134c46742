namespace zyv.core.settings;

/// <summary>A setting that can be overridden until the program ends, but never stored.</summary>
public interface ISessionWritableSetting : ISetting
{
    void SetWithoutSave(object? value);

    /// <summary>Takes the override away.</summary>
    void DeleteWithoutSave();
}

/// <inheritdoc/>
public interface ISessionWritableSetting<T> : ISetting<T>, ISessionWritableSetting
{
    void SetWithoutSave(T value);
}

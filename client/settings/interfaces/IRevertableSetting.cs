namespace zyv.core.settings;

/// <summary>A setting that can be tried out: a pending change is in force at once, but stored only by <see cref="Save"/>.</summary>
public interface IRevertableSetting : IWritableSetting
{
    ISaveSettingRequest Save();

    /// <summary>Back to what is stored.</summary>
    void Revert();

    void SetWithoutSave(object? value);

    void DeleteWithoutSave();
}

/// <inheritdoc/>
public interface IRevertableSetting<T> : IWritableSetting<T>, IRevertableSetting
{
    void SetWithoutSave(T value);
}

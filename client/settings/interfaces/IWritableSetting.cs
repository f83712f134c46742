namespace zyv.core.settings;

/// <summary>A setting whose changes are in force, and saved, at once. Deleted, it reads as its default.</summary>
public interface IWritableSetting : ISetting
{
    ISaveSettingRequest Set(object? value);

    ISaveSettingRequest Delete();
}

/// <inheritdoc/>
public interface IWritableSetting<T> : ISetting<T>, IWritableSetting
{
    ISaveSettingRequest Set(T value);
}

namespace zyv.core.settings;

/// <summary>What a setting is: its key and its default. Leads to the setting that is in force now.</summary>
public interface ISettingDefinition
{
    ISetting Get();
}

/// <inheritdoc/>
public interface ISettingDefinition<T> : ISettingDefinition
{
    new ISetting<T> Get();
}

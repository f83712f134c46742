namespace zyv.core.settings.constant;

/// <summary>Takes a definition's place in a catalogue where there is nothing to choose. It has no key.</summary>
public sealed class ConstantSettingDefinition<T>(T value) : ISettingDefinition<T>
{
    private readonly ConstantSetting<T> setting = new(value);

    public static implicit operator T(ConstantSettingDefinition<T> definition) => definition.setting.Get();

    public static implicit operator ConstantSetting<T>(ConstantSettingDefinition<T> definition) => definition.setting;

    public ConstantSetting<T> Get() => setting;

    ISetting<T> ISettingDefinition<T>.Get() => setting;

    ISetting ISettingDefinition.Get() => setting;
}

/// <inheritdoc cref="RuntimeSetting{T}"/>
public sealed class ConstantSetting<T>(T value) : RuntimeSetting<T>(value)
{
    public static implicit operator T(ConstantSetting<T> setting) => setting.Get();
}

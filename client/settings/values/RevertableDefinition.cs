namespace zyv.core.settings;

/// <summary>A line of a catalogue, for code that doesn't know its type. Everything that is asked of it goes to its setting.</summary>
public abstract class RevertableDefinition : ISettingDefinition, IRevertableSetting
{
    public ulong Version => get().Version;

    public void Revert() => get().Revert();

    public void DeleteWithoutSave() => get().DeleteWithoutSave();

    ISetting ISettingDefinition.Get() => get();

    object? ISetting.Get() => get().Get();

    ISaveSettingRequest IWritableSetting.Set(object? value) => get().Set(value);

    ISaveSettingRequest IWritableSetting.Delete() => get().Delete();

    ISaveSettingRequest IRevertableSetting.Save() => get().Save();

    void IRevertableSetting.SetWithoutSave(object? value) => get().SetWithoutSave(value);

    protected abstract IRevertableSetting get();
}

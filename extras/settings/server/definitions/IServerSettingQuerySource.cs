namespace zyv.core.settings.serverSettings;

/// <summary>For code that knows a setting by its key alone.</summary>
public interface IServerSettingQuerySource<T>
{
    ServerSetting<T> GetServerSettingByKey(int key);
}

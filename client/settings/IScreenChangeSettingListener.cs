namespace vorn.src.preferences;

/// <summary>For components that show the screen's settings.</summary>
public interface IScreenChangeSettingListener
{
    /// <summary><see cref="Prefs.Screen"/> has just been brought up to date, whether or not it had to change.</summary>
    void Handle();
}

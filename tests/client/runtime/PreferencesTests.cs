/*
 * Checks the device identifier that is kept in the preferences, the settings that PrefsManager
 * holds by key, and the version header that goes with requests.
 */
using Stage.Drawing;
using zyv.core;
using zyv.core.settings;

namespace Tests.runtime.preferences;

public sealed class PreferencesTests : ClientTest
{
    [Test]
    public void A_device_keeps_the_identifier_that_it_once_got()
    {
        var first = DeviceUniqueIdentifier.ID;
        Assert.That(Guid.TryParse(first, out _));
        Assert.That(DeviceUniqueIdentifier.ID, Is.EqualTo(first));
        Assert.That(ZYVPlayerPrefs.GetString("DeviceID"), Is.EqualTo(first));

        // A new host does not have the first one's stored identifier, so another is made.
        Host.Dispose();
        using var other = new HeadlessHost();
        Assert.That(DeviceUniqueIdentifier.ID, Is.Not.EqualTo(first));
    }

    [Test]
    public void Definitions_are_found_by_key_and_type()
    {
        // AddConfig refuses a key that is taken, so a random one avoids clashes with other
        // registrations.
        var key = Guid.NewGuid().ToString();
        PrefsManager.AddConfig(key, new Fixed(7));
        Assert.That(PrefsManager.GetValue<int>(key), Is.EqualTo(7));
        // GetValue answers an unknown key with the type's default, whereas GetConfig throws.
        Assert.That(PrefsManager.GetValue<int>("unknown"), Is.Zero);
        Assert.That(() => PrefsManager.GetValue<string>(key), Throws.TypeOf<InvalidCastException>());
        Assert.That(() => PrefsManager.AddConfig(key, new Fixed(8)), Throws.ArgumentException);
        Assert.That(() => PrefsManager.GetConfig<Fixed>("unknown"), Throws.Exception.With.Message.EqualTo("No pref found for key:unknown"));
    }

    [Test]
    public void Requests_say_which_client_asks()
    {
        ClientVersion.Version = "1.2.3.4";
        Assert.That(ClientVersion.defaultHeaders["X-Client-Version"], Is.EqualTo("1.2.3.4"));
    }

    /// <summary>
    /// Serves as definition and setting in one. The Get methods differ only in return type, so all
    /// but one must be implemented explicitly.
    /// </summary>
    private sealed class Fixed(int value) : ISettingDefinition<int>, ISetting<int>
    {
        public ulong Version => 1;
        public ISetting<int> Get() => this;
        ISetting ISettingDefinition.Get() => this;
        int ISetting<int>.Get() => value;
        object? ISetting.Get() => value;
    }
}

/*
 * Checks that the obsolete TrellServerSettingStorage, once added beside the session and account
 * providers, is what ServerSettingStorage.Find returns.
 */
using zyv.core.account;
using zyv.core.session;
using zyv.core.settings.serverSettings;

namespace Tests;

[Obsolete("So is the class that it tests.")]
public sealed class TrellServerSettingStorageTests : ClientTest
{
    [Test]
    public void A_scene_that_names_the_old_class_works_and_is_told_so()
    {
        Managers.Add(new SessionProvider());
        Managers.Add(new AccountProvider());
        var storage = Managers.Add(new TrellServerSettingStorage());
        Host.RunFrames(2);

        Assert.That(ServerSettingStorage.Find(), Is.SameAs(storage));
        // Equality with a one-element array means that a second warning, or any other log line,
        // fails the test too.
        Assert.That(Logged, Is.EqualTo(new[] { "Warning: This class was moved from pomble-core to core. Please switch to using the new core version." }));
    }
}

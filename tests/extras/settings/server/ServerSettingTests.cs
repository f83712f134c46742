/*
 * Changes to server settings are followed from Set, Delete or Save until they succeed or fail. The
 * storage gathers them over the frames that Host runs and sends them through the session. Keep
 * plays the server by updating the account's settings, which is what an open change is measured
 * against. Sent shows the written dictionaries as sorted text. Each test starts logged in but
 * without a session, and decides itself when to initialize the Hub.
 */
using marro.src.account;
using Vesk.attributes;
using Vesk.utils.ids;
using zyv.core.account;
using zyv.core.settings.serverSettings;
using zyv.core.settings.serverSettings.definitions;
using zyv.core.settings.serverSettings.save;
using static zyv.core.trellServer.TrellSession;

namespace Tests;

public sealed class ServerSettingTests : SessionTest
{
    private static readonly BoolServerSettingDefinition sounds = new(3, defaultValue: true, keyRegistry: null);

    private AccountProvider accounts = null!;

    private IEnumerable<string> Sent => Session.Written.Cast<SetAccountSettings>().Select(message => Text(message.Settings));

    [SetUp]
    public void LogIn()
    {
        accounts = Managers.Add(new AccountProvider());
        accounts.SetFactory(new MarroAccountProvider());
        accounts.Initialize(new SerializableAccount { AccountID = Zoe });
        Managers.Add(new zyv.core.settings.serverSettings.storage.TrellServerSettingStorage());
        // Key 3 belongs to sounds. Its 7 is neither 0 nor 1 and still reads as true.
        Keep(new() { [3] = 7, [4] = 2 });
        Host.RunFrames(1);
    }

    [Test]
    public void Changes_wait_for_the_session_and_leave_together()
    {
        Assert.That((bool)sounds, Is.True);
        var change = sounds.Set(false);
        ServerSettingStorage.Find()!.Save(5, 1);
        Host.RunFrames(3);
        // The new value is visible at once, although the change is neither complete nor sent.
        Assert.That(((bool)sounds, change.Completed, Session.Written.Count), Is.EqualTo((false, false, 0)));

        Hub.Initialize(Session);
        Host.RunFrames(3);
        // One message carries the whole dictionary, including 4, which nobody changed.
        Assert.That(Sent, Is.EqualTo(new[] { "3=0 4=2 5=1" }));
        // The answer has the same content in another order, and that is enough for success.
        Keep(new() { [5] = 1, [4] = 2, [3] = 0 });
        Host.RunFrames(2);
        Assert.That((change.Completed, change.Success), Is.EqualTo((true, true)));
    }

    [Test]
    public void What_comes_to_nothing_is_not_sent()
    {
        Hub.Initialize(Session);
        var (off, on) = (sounds.Set(false), sounds.Set(true));
        Assert.That((off.Completed, on.Completed), Is.EqualTo((false, false)));

        sounds.Delete();
        // 7 is what the account already holds, so the changes cancel out: nothing is sent, and
        // those overtaken on the way count as successful.
        ServerSettingStorage.Find()!.Save(3, 7);
        Host.RunFrames(5);

        Assert.That((off.Success, on.Success, Session.Written.Count), Is.EqualTo((true, true, 0)));
        Assert.That(sounds.Delete(), Is.InstanceOf<SaveNoop>().With.Property("Success").True);
    }

    [Test]
    public void A_change_that_the_server_refuses_or_forgets_fails_and_the_next_goes_out([Values] bool isAnswered)
    {
        Hub.Initialize(Session);
        var change = sounds.Set(false);
        Host.RunFrames(3);
        // Answering with the old 7 is a refusal and fails the change within a second. Without an
        // answer it takes a timeout, which 31 seconds are enough to reach.
        if (isAnswered)
            Keep(new() { [3] = 7 });
        Host.RunSeconds(isAnswered ? 1 : 31);
        Assert.That((change.Completed, change.Success), Is.EqualTo((true, false)));
        Assert.That(Logged, Has.One.Contains("Could not save AccountSettings."));

        // A failed change must not block the queue: the second message goes out.
        sounds.Set(true);
        Host.RunFrames(3);
        Assert.That(Session.Written, Has.Count.EqualTo(2));
    }

    [Test]
    public void Without_an_account_nothing_is_read_and_the_next_account_brings_its_own()
    {
        Hub.Initialize(Session);
        Assert.That((bool)sounds, Is.True);
        accounts.Clear();
        Assert.That(() => sounds.Get().Get(), Throws.InvalidOperationException.With.Message.EqualTo("AccountSettings not available."));
        // Saved while no account is there, this change is kept and leaves with the next account's
        // first one.
        ServerSettingStorage.Find()!.Save(5, 1);
        Host.RunFrames(5);

        accounts.Initialize(new SerializableAccount { AccountID = new AccountID(Guid.NewGuid()) });
        Keep(new() { [3] = 0 });
        Assert.That((bool)sounds, Is.False);
        sounds.Set(true);
        Host.RunFrames(3);
        // The 4=2 of the previous account is not carried over.
        Assert.That(Sent, Is.EqualTo(new[] { "3=1 5=1" }));
    }

    [Test]
    public void Changes_that_the_session_leaves_behind_are_dropped()
    {
        Hub.Initialize(Session);
        Host.RunFrames(3);
        // Before the first session changes wait. Once a session has closed, they fail and are
        // dropped with a log entry.
        Session.Close(DisconnectReasons.Timeout);
        var change = sounds.Set(false);
        Host.RunFrames(3);

        Assert.That((change.Completed, change.Success), Is.EqualTo((true, false)));
        Assert.That(Logged, Has.One.Contains("Dropping 1 unsaved changes to AccountSettings"));
    }

    /// <summary>
    /// Sorted by key, because a dictionary promises no order.
    /// </summary>
    private static string Text(Dictionary<int, int> settings) => string.Join(' ', settings.OrderBy(one => one.Key).Select(one => $"{one.Key}={one.Value}"));

    private void Keep(Dictionary<int, int> settings)
    {
        var update = new MutableAttributes();
        update.GetAttribute(JYAttributes.AccountSettings).Value = settings;
        accounts.Account.UpdateWith(update);
    }
}

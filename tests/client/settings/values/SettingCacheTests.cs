/*
 * Puts a SettingCache<int> over a fake storage and checks its value and version from outside. The
 * first test plays a comma-separated script of steps, each turned into a call on one cache, and
 * compares the end state with the case. The second counts storage reads through a loader that
 * fails at first.
 */
using zyv.core.settings;

namespace Tests.Settings.Values;

public sealed class SettingCacheTests
{
    private const int Default = 1;

    /// <summary>
    /// The version starts at 1 and moves is what is added. Setting the default where nothing is
    /// stored counts once, and setting it again adds nothing. After "set 7, commit, revert" the
    /// value stays 7, since the commit made it the one to revert to.
    /// </summary>
    [TestCase(null, "", Default, 0)]
    [TestCase(null, "set 1, set 1", Default, 1)]
    [TestCase(null, "delete, commit, revert", Default, 0)]
    [TestCase(5, "set 5, commit, revert", 5, 0)]
    [TestCase(5, "delete", Default, 1)]
    [TestCase(5, "delete, revert", 5, 2)]
    [TestCase(5, "set 7, commit, revert", 7, 2)]
    [TestCase(5, "set 7, clear", 5, 2)]
    [TestCase(5, "clear", 5, 0)]
    public void The_version_moves_once_for_each_step_that_changes_something(int? stored, string steps, int value, int moves)
    {
        var cache = new SettingCache<int>(Load, Default, EqualityComparer<int>.Default);
        foreach (var step in steps.Split(", ", StringSplitOptions.RemoveEmptyEntries))
        {
            Action act = step.Split(' ') switch
            {
                ["set", var number] => () => cache.Value = int.Parse(number),
                ["delete"] => cache.Delete,
                ["commit"] => cache.Commit,
                ["revert"] => cache.Revert,
                _ => cache.Clear,
            };
            act();
            _ = cache.Version;
        }
        Assert.That((cache.Value, cache.Version), Is.EqualTo((value, 1 + (ulong)moves)));

        bool Load(out int found)
        {
            found = stored ?? 0;
            return stored is not null;
        }
    }

    [Test]
    public void The_storage_is_read_until_that_works_and_then_no_more()
    {
        var reads = 0;
        // Read one throws and read two reports nothing stored. The three accesses below therefore
        // make two reads: the failure is not kept as an answer, but the successful read is.
        var cache = new SettingCache<int>(
            (out found) => (found = ++reads) > 1 ? false : throw new IOException(), Default, EqualityComparer<int>.Default);

        Assert.That(() => cache.Value, Throws.TypeOf<IOException>());
        Assert.That(() => cache.StoredValue, Throws.InvalidOperationException);
        Assert.That((cache.Value, reads), Is.EqualTo((Default, 2)));
    }
}

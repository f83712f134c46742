/*
 * Checks the order, the room and the counts of Pool with plain strings and numbers, where the
 * callbacks record what passes through them.
 */
using zyv.core.pooling;

namespace Tests;

public sealed class PoolTests
{
    /// <summary>
    /// With room for two, "a" and "b" are kept and "c" overflows, so Get gives "b", "a" and then
    /// new ones. Null sets no limit.
    /// </summary>
    [TestCase(null, "", "c b a new")]
    [TestCase(2u, "c", "b a new new")]
    [TestCase(0u, "abc", "new new new new")]
    public void The_last_released_comes_first_and_what_finds_no_room_overflows(uint? room, string overflows, string thenGets)
    {
        var (reset, overflown) = ("", "");
        var pool = new Pool<string>(() => "new", item => reset += item, room, item => overflown += item);

        Array.ForEach(["a", "b", "c"], pool.Release);

        Assert.That((reset, overflown), Is.EqualTo(("abc", overflows)));
        Assert.That($"{pool.Get()} {pool.Get()} {pool.Get()} {pool.Get()}", Is.EqualTo(thenGets));
        // Three releases and four gets leave one spawned, whether the items were kept or not.
        Assert.That(pool.GetStatistics(), Is.EqualTo("spawned:1, unspawned:0"));
    }

    [Test]
    public void Preloaded_items_are_free_until_they_are_taken_or_emptied()
    {
        var made = 0;
        var pool = new Pool<int>(() => ++made, maxPoolSize: 3, preloadCount: 3);
        Assert.That(pool.GetStatistics(), Is.EqualTo("spawned:0, unspawned:3"));

        List<int> emptied = [];
        pool.Get();
        pool.Empty(emptied.Add);
        // Get took 3, the last one made, and Empty hands over the rest from the top without
        // touching the spawned count.
        Assert.That(emptied, Is.EqualTo([2, 1]));
        Assert.That(pool.GetStatistics(), Is.EqualTo("spawned:1, unspawned:0"));
    }

    [Test]
    public void More_cannot_be_preloaded_than_there_is_room_for() => Assert.That(
        () => new Pool<int>(() => 0, maxPoolSize: 2, preloadCount: 3), Throws.TypeOf<ArgumentOutOfRangeException>().With.Message.Contain("Greater than maxPoolSize!"));
}

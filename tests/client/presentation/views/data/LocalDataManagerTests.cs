/*
 * Checks that LocalDataManager holds one item per key: the later Part replaces the earlier, and
 * removal goes by key, so passing the replaced first takes second out and a repeat returns false.
 */
using marro;

namespace Tests;

public sealed class LocalDataManagerTests
{
    [Test]
    public void The_last_item_of_a_key_counts_and_any_item_of_that_key_removes_it()
    {
        var (first, second) = (new Part("Face"), new Part("Face"));
        var table = new LocalDataManager<string, Part>();

        table.Ingest([first, second]);
        Assert.That(table.Get("Face"), Is.SameAs(second));

        Assert.That((table.Remove(first), table.Remove(first), table.TryGetValue("Face", out _)), Is.EqualTo((true, false, false)));
    }

    private sealed class Part(string key) : LocalData<string>
    {
        public string GetKey() => key;
    }
}

/*
 * Checks that ListData's version follows the contents of its list, and that a clone can grow
 * without its source.
 */
using zyv.core.data;

namespace Tests;

public sealed class ListDataTests
{
    [Test]
    public void List_data_moves_with_its_list()
    {
        var data = new ListData<int>([1]);
        var version = data.Version;

        // Another list with equal contents leaves the version as it was.
        data.SetData([1]);
        Assert.That(data.Version, Is.EqualTo(version));
        data.List.Add(2);
        Assert.That(data.Version, Is.Not.EqualTo(version));
    }

    [Test]
    public void A_clone_has_a_list_of_its_own()
    {
        var data = new ListData<int>([1]);
        ((ListData<int>)data.Clone()).List.Add(2);
        Assert.That($"{data}", Is.EqualTo("[ListData`1: List=Int32\n1]"));
    }
}

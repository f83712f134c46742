/*
 * Checks that ListData keeps its version when given equal contents and changes it when its list is
 * added to directly.
 */
using zyv.core.data;

namespace Tests;

public sealed class StockComponentsTests
{
    [Test]
    public void List_data_moves_with_its_list()
    {
        var data = new ListData<int>([1]);
        var version = data.Version;

        data.SetData([1]);
        Assert.That(data.Version, Is.EqualTo(version));
        data.List.Add(2);
        Assert.That(data.Version, Is.Not.EqualTo(version));
    }
}

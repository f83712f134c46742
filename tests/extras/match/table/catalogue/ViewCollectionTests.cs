/*
 * Checks how UnitViewCollection looks up its views after Ingest when two entries share a unit
 * type.
 */
using tricks.match;
using tricks.vesk.enums;

namespace Tests.match.table;

public sealed class ViewCollectionTests
{
    [Test]
    public void Of_two_entries_for_one_kind_the_later_counts()
    {
        var preview = new SubViewTypeData { viewType = SubViewType.WylView };
        var catalogue = new UnitViewCollection
        {
            views =
            [
                new() { unitType = UnitTypes.Card, subviews = [new() { viewType = SubViewType.UnitView }] },
                new() { unitType = UnitTypes.Card, subviews = [preview] },
            ],
        };

        catalogue.Ingest();

        Assert.That(catalogue.Get(UnitTypes.Card)!.Get(SubViewType.WylView), Is.SameAs(preview));
        // The later entry replaces the earlier one as a whole; their subviews are not merged, so
        // UnitView is gone.
        Assert.That(catalogue.Get(UnitTypes.Card)!.Get(SubViewType.UnitView), Is.Null);
        // A type without an entry gives null.
        Assert.That(catalogue.Get(UnitTypes.None), Is.Null);
    }
}

/*
 * Puts the same 5000 random steps through an AttributeTable and a plain list, comparing each
 * lookup and, at the end, the order. The fixed seed makes a failure repeatable.
 */
using Vesk.attributes;

namespace Tests.attributes.bags;

public class AttributeTableTests
{
    [Test]
    public void Behaves_like_a_dictionary_that_keeps_its_order()
    {
        var random = new Random(1);
        var table = new AttributeTable();
        var expected = new List<IMutableAttribute>();

        for (var step = 0; step < 5000; step++)
        {
            // Keys come in runs, as the real ones do.
            var key = 100_000 * random.Next(8) + random.Next(40);
            var known = expected.Find(attribute => attribute.Name == key);
            Assert.That(table.Find(key), Is.SameAs(known));

            // Only 320 keys can come up, 8 runs of 40, so many are met again; a known one is
            // removed two times in three.
            if (known is null)
            {
                expected.Add(new MutableAttribute<int?>(key, null, null, null));
                table.Add(expected[^1]);
            }
            else if (random.Next(3) > 0)
            {
                expected.Remove(known);
                table.Remove(key);
            }
        }

        Assert.That(Enumerable.Range(0, table.Count).Select(i => table[i]), Is.EqualTo(expected));
    }
}

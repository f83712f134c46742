/*
 * Checks TypeHelper's conversions outside of any JSON text: enum names to values, and a value to a
 * wanted type by assignment, constructor or conversion operator. A table of cases feeds the second
 * test.
 */
using Vesk.json;
using Vesk.utils.ids;

namespace Tests.json.types;

public class ConversionsTests
{
    public enum Strength { Strong, Weak }

    /// <summary>
    /// A name that isn't found yields -1 rather than 0, because 0 is Strong and would pass for a
    /// real answer. Digits are no name either, so "1" fails although Weak is 1.
    /// </summary>
    [TestCase("Weak", 1, true)]
    [TestCase("weak", -1, false)]
    [TestCase("1", -1, false)]
    public void Names_are_told_apart_by_case(string name, int value, bool found)
    {
        Assert.That(TypeHelper.TryEnumConvert(name, typeof(Strength), out var result), Is.EqualTo(found));
        Assert.That((int)(Strength)result, Is.EqualTo(value));
    }

    /// <summary>
    /// A null as the expected result means that the conversion must fail; the test derives the
    /// expected return value from it.
    /// </summary>
    private static IEnumerable<TestCaseData> Conversions()
    {
        yield return new("x", typeof(object), "x");
        yield return new("x", typeof(IComparable), "x");
        yield return new("Weak", typeof(Strength), Strength.Weak);
        yield return new("2.1", typeof(Version), new Version(2, 1)) { TestName = "by constructor" };
        yield return new(EntityID.Empty, typeof(Guid), Guid.Empty) { TestName = "by the source's operator" };
        yield return new(3, typeof(decimal), 3m) { TestName = "by the target's operator" };
        yield return new("x", typeof(int), null) { TestName = "not at all" };
    }

    [TestCaseSource(nameof(Conversions))]
    public void A_value_takes_the_first_way_that_is_open(object source, Type target, object? expected)
    {
        Assert.That(TypeHelper.TryConvertTo(source, target, out var result), Is.EqualTo(expected is not null));
        Assert.That(result, Is.EqualTo(expected));
    }
}

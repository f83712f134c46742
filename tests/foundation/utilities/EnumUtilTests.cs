/*
 * Checks that EnumUtil lists, names and parses enum values strictly: names must match exactly, and
 * unknown names or numbers fail with a message that states them.
 */
using Utils;

namespace Tests.utilities.enums;

public class EnumUtilTests
{
    /// <summary>
    /// Declared out of order and with a negative member on purpose of the sorting test: read as
    /// unsigned, -1 is the largest number, so Storm comes last.
    /// </summary>
    private enum Wind { East = 4, North = 0, Storm = -1, West = 2 }

    [Test]
    public void Values_are_sorted_as_unsigned_numbers()
    {
        Assert.That(EnumUtil.Values<Wind>(), Is.EqualTo(new[] { Wind.North, Wind.West, Wind.East, Wind.Storm }));
        Assert.That(EnumUtil.IntValues<Wind>(), Is.EqualTo(new[] { 0, 2, 4, -1 }));
        Assert.That(EnumUtil.GetName(Wind.Storm), Is.EqualTo("Storm"));
    }

    /// <summary>
    /// "2" is the number of West but not its name, so it is refused. After a failure the out value
    /// is the default, North.
    /// </summary>
    [TestCase("West", true)]
    [TestCase("west", false)]
    [TestCase("2", false)]
    [TestCase("", false)]
    [TestCase(null, false)]
    public void Only_the_exact_name_is_read(string? name, bool known) =>
        Assert.That((EnumUtil.TryParse<Wind>(name, out var wind), wind), Is.EqualTo((known, known ? Wind.West : default)));

    [Test]
    public void Unknown_values_are_named_in_the_error()
    {
        Assert.That(() => EnumUtil.Parse<Wind>("South"), Throws.ArgumentException.With.Message.EqualTo("Could not parse to enum value: South"));
        Assert.That(() => EnumUtil.GetName((Wind)7), Throws.InvalidOperationException.With.Message.EqualTo($"Invalid enum value 7 for type {typeof(Wind).FullName}"));
        Assert.That(EnumUtil.TryFromInt<Wind>(7, out _), Is.False);
    }
}

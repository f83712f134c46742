/*
 * Gives the tests a constraint subject whose values are read and written by property name as whole
 * numbers, colours included. Id and colour sit in an immutable record, which a write replaces as a
 * whole. The domains say what may be put in; index has none, and writes to it are ignored.
 */
using Stage;

namespace zyv.constraint;

internal enum ConstraintTestColor
{
    Red = 0,
    Blue = 1,
    Green = 2,
}

/// <summary>A thing with an id and a colour that may be changed, and a place that may not.</summary>
internal sealed class ConstraintSubjectTestData : IConstraintSubject
{
    private static readonly int[] Ids = [1234, 3333, 6886, 9999];
    private static readonly int[] Colours = [.. Enum.GetValues<ConstraintTestColor>().Select(colour => (int)colour)];

    private readonly int index;
    private Data data = new(0, ConstraintTestColor.Red);

    public ConstraintSubjectTestData(int id, ConstraintTestColor color, int index) => (data, this.index) = (new(id, color), index);

    public ConstraintSubjectTestData(IConstraintSubject other) : base(other)
    {
        // Sharing the record is enough for a copy, because a write gives one subject a new record
        // and leaves the other's alone. Another kind of subject leaves id 0, Red and index 0.
        if (other is ConstraintSubjectTestData same)
            (data, index) = (same.data, same.index);
    }

    public override int GetPropertyValue(string property)
    {
        switch (property)
        {
            case "id":
                return data.id;
            case "color":
                return (int)data.color;
            case "index":
                return index;
            default:
                Log.Error($"Unrecognized property {property}");
                return 0;
        }
    }

    public override void SetPropertyValue(string property, int value) => data = property switch
    {
        "id" => data with { id = value },
        "color" => data with { color = (ConstraintTestColor)value },
        _ => data,
    };

    public override int[]? GetDomainForProperty(string property) => property switch
    {
        "id" => Ids,
        "color" => Colours,
        _ => null,
    };

    public override string ToString() => $"{data.id} {data.color}";

    private sealed record Data(int id, ConstraintTestColor color);
}

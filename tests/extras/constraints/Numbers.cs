/*
 * Wraps an array of three numbers as a constraint subject without copying it, so whoever keeps the
 * array sees each change.
 */
using zyv.constraint;

namespace Tests.constraints;

/// <summary>Two numbers that may become 0, 1 or 2, and one that stays.</summary>
internal sealed class Numbers(int[] values) : IConstraintSubject
{
    public static readonly string[] Names = ["a", "b", "fixed"];
    public static readonly int[] Domain = [2, 0, 1];

    public int[] Values => values;

    /// <summary>
    /// An unknown name gives index -1 and so throws.
    /// </summary>
    public override int GetPropertyValue(string property) => values[Array.IndexOf(Names, property)];
    public override void SetPropertyValue(string property, int value) => values[Array.IndexOf(Names, property)] = value;
    public override int[]? GetDomainForProperty(string property) => property == "fixed" ? null : Domain;
}

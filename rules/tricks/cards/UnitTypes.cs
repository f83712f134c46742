namespace tricks.vesk.enums;

/// <summary>What a thing on the table is to the client.</summary>
[Flags]
public enum UnitTypes
{
    None = 1,
    Card = 2,
}

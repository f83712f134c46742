namespace marro;

/// <summary>The registries of the <see cref="ViewManager"/>. An entity can have one view in each.</summary>
public static class ViewLayers
{
    /// <summary>What lies on the table. Moves and sequences look here.</summary>
    public const int Default = 0;

    /// <summary>The piles among those.</summary>
    public const int Container = 1;

    public const int Playmat = 2;

    public const int UI = 3;

    /// <summary>Copies in the magnified preview.</summary>
    public const int Wyl = 4;
}

using zyv.core.match;

namespace marro;

/// <summary>What a <see cref="PathPreviewMoveCommand"/> is to show.</summary>
public sealed class PathPreviewContext
{
    /// <summary>The destination pile, as the mirror names it.</summary>
    public required string destinationPath;

    public required ContainerView startView;

    /// <summary>Chooses the path.</summary>
    public string sequenceName = "";

    /// <summary>Whose children the copies show. Without it, those of <see cref="dataSourcePath"/>, or else of the start pile.</summary>
    public EntityComponent? dataSource;

    public string? dataSourcePath;

    /// <summary>Which children, in the order in which they fly.</summary>
    public int[] childIndices = [];

    /// <summary>Seconds from the last unblock until the copies are removed.</summary>
    public float postDelay = 1;

    /// <summary>Hides the destination's own cards meanwhile.</summary>
    public bool hidePile;
}

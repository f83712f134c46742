namespace zyv.core.ui.zelu.tooltips;

/// <summary>Something that has more to say when it is pointed at for a while.</summary>
public interface ITooltipSource : IGameObject
{
    /// <summary>What to show; mostly a text.</summary>
    object? Data { get; }

    /// <summary>What the tooltip stands beside.</summary>
    MonoBounds? Bounds { get; }

    bool isActiveAndEnabled { get; }

    /// <summary>Moves when <see cref="Data"/> changes.</summary>
    ulong Version { get; }
}

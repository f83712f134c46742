using Stage;
using zyv.core.data;

namespace zyv.core.ui.wyl;

public interface IWylScreenSpacePositionable
{
    /// <param name="screenPoint">In pixels.</param>
    void SetRootScreenPosition(Vector2 screenPoint);
}

public interface IWylScreenSpaceOccupier
{
    /// <summary>What it would cover there. Nothing moves. Ask only while it is active: some can't tell otherwise, and throw.</summary>
    ScreenRect GetScreenAreaOccupiedAtRootPosition(Vector2 screenPoint);
}

/// <summary>The preview itself: it shows the data of an <see cref="IWylSource"/>, wherever its controller puts it.</summary>
public interface IWylContent : IWylScreenSpacePositionable, IWylScreenSpaceOccupier
{
    DataComposition? TargetData { get; }

    /// <summary>Exactly while it holds data.</summary>
    bool Active { get; }

    void Activate(DataComposition? targetData);

    void Deactivate();
}

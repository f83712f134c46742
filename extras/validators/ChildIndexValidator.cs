using Stage;
using zyv.core.data;
using zyv.core.util;

namespace validators;

/// <summary>Holds for one place among its siblings, such as the first. Past the end it means the last.</summary>
/// <remarks>Something above must count the changes: a <see cref="VersionedParentTransform"/> on the parent.</remarks>
public sealed class ChildIndexValidator : VersionedView<VersionedParentTransform>, IValidator
{
    [Authored]
    public uint validIndex;

    public bool Valid { get; set; }

    public override void OnStarted()
    {
        base.OnStarted();
        Model = GetAbove<VersionedParentTransform>();
        dirtyUpdate();
    }

    protected override void dirtyUpdate() =>
        Valid = transform.Parent is { } parent && transform.Index == Math.Min(validIndex, parent.Children.Count - 1);
}

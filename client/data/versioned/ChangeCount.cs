using Vesk.utils;

namespace zyv.core.data;

/// <summary>The lazy version of a <see cref="VersionedModel"/>, for components, which can't derive from that.</summary>
internal sealed class ChangeCount : VersionedModel
{
    public void Note() => markDirty();
}

using Vesk.utils;

namespace zyv.core.data;

/// <summary>A list whose changes are polled.</summary>
public interface IVersionedList<T> : IVersionedModel, IList<T>
{
    ReadOnlyVersionedList<T> AsReadOnly { get; }

    /// <summary>For a change that the list can't see, such as one inside an element. Moves the version at once.</summary>
    void MarkDirty();
}

using Vesk.utils;

namespace zyv.core.ui.zelu.collections;

/// <summary>Shows its items a page at a time.</summary>
public interface IPaginatedDisplay : IVersionedModel
{
    bool CanDecrementDisplay { get; }

    bool CanIncrementDisplay { get; }

    void Event_DecrementDisplay();

    void Event_IncrementDisplay();
}

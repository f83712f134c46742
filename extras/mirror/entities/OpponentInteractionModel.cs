/*
 * Holds two values whose setters share Change, which marks the model dirty only if the new value
 * differs from the stored one.
 */
using Vesk.utils;
using Vesk.utils.ids;

namespace marro;

/// <summary>What the opponent has touched last, and how.</summary>
public class OpponentInteractionModel : VersionedModel
{
    public const string DRAGGING_FLAVOR = "Dragging";
    public const string DRAGGING_LEFT_FLAVOR = "DraggingLeftLane";
    public const string DRAGGING_RIGHT_FLAVOR = "DraggingRightLane";

    public EntityID? LastInteracted { get; set => Change(ref field, value); }

    public string? LastFlavor { get; set => Change(ref field, value); }

    private void Change<T>(ref T stored, T value)
    {
        if (Equals(stored, value))
            return;
        // Stored before marking, so that whoever reacts to the mark reads the new value.
        stored = value;
        markDirty();
    }
}

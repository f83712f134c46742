/*
 * Keeps two flags of a seat, and a write to either marks the data dirty even if the value stays
 * the same.
 */
using zyv.core.data;

namespace ravirorade.data;

/// <summary>What may still change about a seat.</summary>
public sealed class PlayerSlotLockData : VersionedDataComponent
{
    private bool playerTypeLocked;
    private bool slotFilled;

    /// <summary>
    /// Assigns through the property, so construction already marks the data dirty; SlotFilled
    /// starts out false.
    /// </summary>
    public PlayerSlotLockData(bool playerTypeLocked) => PlayerTypeLocked = playerTypeLocked;

    public bool PlayerTypeLocked
    {
        get => playerTypeLocked;
        set
        {
            playerTypeLocked = value;
            markDirty();
        }
    }

    /// <summary>A person or the computer sits there.</summary>
    public bool SlotFilled
    {
        get => slotFilled;
        set
        {
            slotFilled = value;
            markDirty();
        }
    }

    public override string ToString() => $"{nameof(PlayerSlotLockData)}: PlayerType: {playerTypeLocked}, Slot Filled: {slotFilled}";
}

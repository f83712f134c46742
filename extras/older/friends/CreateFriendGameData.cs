/*
 * Holds the friend chosen for each seat, null for a free one, and calls MarkDirty after a change
 * so that an observer such as CreateFriendGameSlot draws again.
 */
using marro;
using zyv.core.platform.websocket.incoming;
using Debug = Logging.Debug;

namespace vorn.src.menus.friendList;

/// <summary>Whom the player wants to play with: a friend for each seat, or none.</summary>
public sealed class CreateFriendGameData(int slotCount) : ManagedDataComponent
{
    public RosterEntry?[] slots { get; private set; } = new RosterEntry?[slotCount];

    public int Length => slots.Length;

    public bool AnySlotsOccupied => slots.Any(static friend => friend is not null);

    public RosterEntry? this[int index]
    {
        get => slots[index];
        set
        {
            // Index 3 of three seats is logged and changes nothing, whereas reading it throws.
            if (index < 0 || index >= Length)
            {
                Debug.LogError($"Trying to set slot in CreateFriendGameData with invalid index {index}");
                return;
            }
            slots[index] = value;
            MarkDirty();
        }
    }

    public void Init(RosterEntry?[] slots)
    {
        // The caller's array itself is kept, and its length replaces slotCount.
        this.slots = slots;
        MarkDirty();
    }
}

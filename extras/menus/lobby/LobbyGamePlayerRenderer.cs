using ravirorade.data;
using Stage;
using Stage.UI;
using zyv.core.data;
using static ravirorade.data.PlayerTypeData;

namespace ravirorade.menus;

/// <summary>A small picture for each seat of a lobby game that isn't closed, those of people first.</summary>
public sealed class LobbyGamePlayerRenderer : VersionedSubscriber<PendingGameData>
{
    /// <summary>Of several for one type the last counts. A type without any leaves the picture as it is.</summary>
    [Authored] internal PlayerTypeOverride[] playerTypeOverrides = [];
    [Authored] internal Image playerSlotPrototype = null!;
    [Authored] internal Transform slotContainer = null!;

    private readonly List<Image> slots = [];

    protected override void dirtyUpdate()
    {
        var seats = Model.PlayerData.Select(slot => slot.GetOne<PlayerTypeData>().Type).Where(type => type != PlayerType.Off).Order().ToList();
        while (slots.Count < seats.Count)
            slots.Add(NewSlot());
        while (slots.Count > seats.Count)
        {
            slots[^1].gameObject.Destroy();
            slots.RemoveAt(slots.Count - 1);
        }

        foreach (var (slot, type) in slots.Zip(seats))
            slot.Sprite = playerTypeOverrides.LastOrDefault(entry => entry.Type == type).Sprite ?? slot.Sprite;
    }

    private Image NewSlot()
    {
        var slot = playerSlotPrototype.Copy(slotContainer);
        slot.gameObject.IsActive = true;
        return slot;
    }

    internal readonly record struct PlayerTypeOverride(PlayerType Type, Sprite? Sprite);
}

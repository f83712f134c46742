/*
 * Draws one seat of a CreateFriendGameData: dirtyUpdate reads the entry at slotNumber and sets
 * label, colour and remove button from it.
 */
using marro;
using Stage;
using Stage.UI;
using Vesk.utils.localization;

namespace vorn.src.menus.friendList;

/// <summary>Names the friend who shall have a seat.</summary>
public class CreateFriendGameSlot : ManagedDataObserver<CreateFriendGameData>
{
    [Authored] protected internal int slotNumber;
    [Authored] protected internal Label nameLabel = null!;

    /// <summary>The key of what stands there while the seat is free.</summary>
    [Authored] protected internal string emptyNameText = "";

    [Authored] protected internal SceneObject removeButton = null!;
    [Authored] protected internal Colour screenNameColor = Colour.White;
    [Authored] protected internal Colour emptyColor = Colour.Grey;

    protected override void dirtyUpdate()
    {
        var friend = Model![slotNumber];
        // An entry without a ScreenName also gets the empty text and colour, but keeps its remove
        // button, which goes by the entry.
        var name = friend?.ScreenName ?? "";
        // Raw, because a name may hold markup.
        nameLabel.IsRaw = true;
        (nameLabel.Text, nameLabel.Colour) = name == "" ? (L.LT(emptyNameText), emptyColor) : (name, screenNameColor);
        removeButton.IsActive = friend is not null;
    }
}

/*
 * Carries the friend and the chosen length from the prompt to the flow that starts the match. Each
 * setter stores its value and then calls markDirty, even if nothing changed, so code that writes a
 * field directly would skip that call.
 */
using tricks.vesk.enums;
using Vesk.utils.ids;
using zyv.core.data;

namespace tricks.match;

/// <summary>What is set for a match against a friend.</summary>
public sealed class TricksFriendGameConfigData : VersionedDataComponent
{
    private AccountID? friendID;
    private string friendName = "";
    /// <summary>
    /// Holds the enum's zero value until set; the prompt sets Normal itself.
    /// </summary>
    private TricksGameLength gameLength;

    public AccountID? FriendID
    {
        get => friendID;
        set
        {
            friendID = value;
            markDirty();
        }
    }

    public string FriendName
    {
        get => friendName;
        set
        {
            friendName = value;
            markDirty();
        }
    }

    public TricksGameLength GameLength
    {
        get => gameLength;
        set
        {
            gameLength = value;
            markDirty();
        }
    }

    public override string ToString() =>
        $"{nameof(TricksFriendGameConfigData)}:\n  Friend ID: {friendID}\n  Friend Name: {friendName}\n  Game Length: {gameLength}";
}

using tricks.vesk.enums;
using zyv.core.data;

namespace tricks.match;

/// <summary>What is set for a match of the card game in particular.</summary>
public sealed class TricksMatchConfigData : VersionedDataComponent
{
    private TricksGameLength gameLength;
    private int chat;

    public TricksGameLength GameLength
    {
        get => gameLength;
        set
        {
            gameLength = value;
            markDirty();
        }
    }

    /// <summary>The index of the choice on the set-up screen.</summary>
    public int Chat
    {
        get => chat;
        set
        {
            chat = value;
            markDirty();
        }
    }

    public override string ToString() => $"{nameof(TricksMatchConfigData)}:\n  Game Length: {gameLength}\n  Chat: {chat}";
}

using marro;

namespace vorn.match;

/// <summary>Tells the parts of a dialog whether it is shown at the end of a game.</summary>
public sealed class EndOfGameViewModel : ManagedDataComponent
{
    private bool isEndOfGame;

    public bool IsEndOfGame
    {
        get => isEndOfGame;
        set
        {
            if (isEndOfGame == value)
                return;
            isEndOfGame = value;
            MarkDirty();
        }
    }
}

using Networking.selection.messages;
using Vesk.json;
using Vesk.messages;
using Vesk.utils.ids;

namespace zyv.core.match.messages.outgoing;

/// <summary>Answers a choice between buttons or numbers with the button's place or the number; -1 chooses nothing.</summary>
public class GameCustomChoice : GameMessage, ISelectionCounter
{
    [JsonName("selection")] public int Selection;
    [JsonName("counter")] public int Counter;

    public GameCustomChoice() { }

    public GameCustomChoice(GameID? gameID, int selection, int counter)
    {
        GameID = gameID;
        Selection = selection;
        Counter = counter;
    }

    public int GetCounter() => Counter;

    public override string ToString() => $"[GameCustomChoice], Counter {Counter}, Selection {Selection}";
}

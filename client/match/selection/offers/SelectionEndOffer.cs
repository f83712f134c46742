using System.Collections;
using Networking.selection.messages.outgoing;
using Stage;
using zyv.core.commands;

namespace zyv.core.match.selection;

/// <summary>Closes the open offer without an answer, because the match no longer waits for one.</summary>
public class SelectionEndOffer : Command
{
    public SelectionEndOffer(SelectionFinished message) { }

    protected override IEnumerator execute()
    {
        var selection = Selection.Get();
        Log.Info($"SelectionEndOffer {selection}");
        selection.EndOffer();
        yield break;
    }
}

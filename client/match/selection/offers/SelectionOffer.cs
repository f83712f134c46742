using System.Collections;
using Networking.selection.messages;
using zyv.core.commands;
using zyv.core.match.commands;

namespace zyv.core.match.selection;

/// <summary>Opens the offer for a request. An offer that is still open is dropped without an answer.</summary>
[method: MessageCommandConstructor]
public class SelectionOffer(SelectionMessage message) : Command
{
    protected override IEnumerator execute()
    {
        var selection = Selection.Get();
        if (selection.CurrentOffer is not null)
        {
            selection.EndOfferSilently();

            // Those who poll the selection get a frame to see that the old offer is gone.
            yield return null;
        }

        selection.BeginOffer(message);
    }
}

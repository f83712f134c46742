using System.Collections;
using marro.match.hud;
using Networking.eventtriggers.clientactions;
using zyv.core;
using zyv.core.commands;
using zyv.core.match.commands;

namespace marro;

/// <summary>
/// Shows a lesson on the table's <see cref="TutorialRenderer"/>, or closes it when there are no words. The match waits until the
/// player has dismissed it, unless the message says "blocking": that panel stays, and the match goes on.
/// </summary>
[method: MessageCommandConstructor]
public sealed class ShowPopupCommand(ShowPopup message) : Command
{
    protected override IEnumerator execute()
    {
        var panel = Finder.FindOrThrow<TutorialRenderer>();
        if (message.Text is null && message.Title is null)
            panel.Close();
        else
            yield return panel.StartRoutine(panel.Show(message.Text ?? "", message.Title ?? "", message.Blocking));
    }
}

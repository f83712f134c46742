using System.Collections;
using ravirorade.match.behaviours;
using Stage;
using zyv.core;
using zyv.core.commands;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.finders;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.commands;

/// <summary>Follows a menu that has closed to start a match, so that the player isn't left in an empty room if no table comes.</summary>
/// <param name="otherwise">The flow that brings the menu back, once the player has been told.</param>
internal sealed class ExpectTable(Func<Command> otherwise) : Command
{
    private const float SecondsForTheTable = 30;

    protected override IEnumerator execute()
    {
        // A start that fails builds the menus anew and has a message of its own, so any end of this scene ends the wait.
        var prompter = GenericPrompterFinder.FindPrompterForScope(ModalScopes.Find().Modal, fallbackToNoScope: true);
        var waiting = new Until(() => !prompter.IsLive() || Finder.TryFind<ZOVMatchHub>() is not null).InterruptAfter(SecondsForTheTable);
        yield return waiting;
        if (waiting.Status().Succeeded)
            yield break;

        yield return new ShowMessage("playsolo.match.startfailure");
        if (prompter.IsLive())
            CommandUtil.Execute(otherwise());
    }
}

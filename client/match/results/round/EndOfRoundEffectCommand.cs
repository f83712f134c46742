using System.Collections;
using tricks.vesk.networking.effects;
using zyv.core.commands;
using zyv.core.match.commands;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.prompts;

namespace tricks.match;

/// <summary>Holds the table still until the player has read the round's summary. The rules don't wait for that.</summary>
[method: MessageCommandConstructor(isOverride: true)]
public sealed class EndOfRoundEffectCommand(EndOfRoundEffect message) : Command
{
    protected override IEnumerator execute()
    {
        yield return new DisplayGenericPrompt(ModalScopes.Find().Modal, new EndOfRoundPrompt(message.playerEntries ?? []));
    }
}

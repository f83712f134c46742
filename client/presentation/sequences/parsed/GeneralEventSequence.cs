using System.Collections;
using Vesk.attributes;
using Vesk.utils.ids;
using vorn.src.challenges.events;
using vorn.src.match.sequences;
using vorn.src.match.sequences.vornCommands;
using zyv.core.commands;
using zyv.core.match.commands;

namespace lib.vesk.ravirorade.src.match.sequences;

/// <summary>A player did something that achievements count. All is said by its attributes: it shows nothing and runs no child.</summary>
[method: SequenceCommandConstructor("GeneralEvent")]
public class GeneralEventSequence(SequenceID id, string name, List<Command> sequence) : ObelSequence(id, name, sequence)
{
    protected override IEnumerator executeSequence()
    {
        var player = GetAttribute(JYAttributes.CurrentTurnPlayer).Value;
        foreach (var tag in GetAttribute(JYAttributes.GeneralEvents).Value ?? [])
            new GeneralEvent(tag, player).Fire();
        yield break;
    }

    protected override void build(SequenceBuilder builder)
    {
    }
}

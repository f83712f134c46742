using marro.match.hud;
using Vesk.utils.ids;
using vorn.src.match.sequences.vornCommands;
using zyv.core;
using zyv.core.commands;
using zyv.core.match.commands;

namespace vorn.src.match.sequences.marroCommands;

/// <summary>A turn begins. Where the table has a <see cref="PromptRenderer"/>, that goes before anything else happens.</summary>
[method: SequenceCommandConstructor("StartTurn")]
public class StartTurnSequence(SequenceID id, string name, List<Command> sequence) : ObelSequence(id, name, sequence)
{
    protected override void build(SequenceBuilder builder)
    {
        if (Finder.TryFind<PromptRenderer>(out var strip))
            builder.Prepend(strip.Hide());
    }
}

using Vesk.messages;
using vorn.match;
using zyv.core.match;
using zyv.core.match.commands;

/// <summary>
/// Stands in a scene in place of the game's own consumer, and shows messages as that one does. Only the sequences without a command
/// of their own look different: first all changes are made, and then the cards fly in groups.
/// </summary>
/// <remarks>What starts and leaves a match finds it as a <see cref="ZOVMatchMessageConsumer"/>. So a scene has one or the other.</remarks>
public class VornMatchMessageConsumer : ZOVMatchMessageConsumer
{
    /// <summary>For a subclass whose choices follow a mirror of their own. Nothing calls it here.</summary>
    protected virtual Entities converter(SerializedGameState state) =>
        throw new NotImplementedException("Please override and provide an Entities subclass converter.");

    protected virtual ISequenceToCommandFactory createSequencesParser() => new ObelSequenceCommands();

    protected sealed override ISequenceToCommandFactory createSequenceParser() => createSequencesParser();
}

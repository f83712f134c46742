/*
 * Turns tutorial steps into one message when the action runs, and sends it to the given player or,
 * without one, to the whole match.
 */
using Vesk.entities;
using Vesk.networking;
using Vesk.tutorialScripts;

namespace Vesk.actions;

/// <summary>Sends steps of a tutorial in one message.</summary>
public sealed class EmitTutorialEvent(Match m, IEnumerable<TutorialAction> steps) : Action(m)
{
    /// <summary>
    /// Copied, so a lazy sequence is read just once and later changes to the caller's list don't
    /// count.
    /// </summary>
    private readonly List<TutorialAction> tutorialActions = [.. steps];
    private readonly PlayerEntity? player;

    /// <param name="player">None for everybody.</param>
    public EmitTutorialEvent(Match m, TutorialAction step, PlayerEntity? player = null) : this(m, [step]) => this.player = player;

    public override IEnumerable<Action> execute()
    {
        var message = new TutorialEvent { tutorialActions = tutorialActions.ConvertAll(step => step.SerializeAttributes()) };
        yield return player is null ? message.Send(Match) : message.SendTo(Match, player);
    }
}

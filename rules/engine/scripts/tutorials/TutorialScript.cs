using Vesk.actions;
using Vesk.attributes;
using Vesk.events;

namespace Vesk.tutorialScripts;

/// <summary>
/// Narrates a match without changing its rules. A game's script lists in <see cref="innerActions"/> what to show at which
/// event; the playmat remembers what was shown, so that a resumed game goes on where the lesson stood.
/// </summary>
/// <remarks>
/// Steps are known by their place in the list, and saves hold those numbers. Whoever inserts, removes or moves a step
/// changes what every saved tutorial means.
/// </remarks>
public class TutorialScript(Match m)
{
    private const int FirstID = 1000;

    protected readonly Match match = m;
    private int counter = FirstID;

    /// <summary>Registers the steps when it runs. It doesn't wait for them.</summary>
    public Action GetAction() => new ChainedAction(match, innerActions());

    protected virtual List<Action> innerActions() => [];

    // At every firing, unless it has fired before the game was resumed.
    public Action When(string name, params TutorialAction[] steps) => When(new Event(name), steps);
    public Action When(string name, params Action[] actions) => When(new Event(name), actions);
    public Action When(Event evt, params TutorialAction[] steps) => When(evt, Show(steps));
    public Action When(Event evt, params Action[] actions) => Step(out _, record => [.. actions, record])?.When(evt) ?? Skip();

    // At every firing, in a resumed game too. These take no number.
    public Action WhenAndReload(Event evt, params TutorialAction[] steps) => new ChainedAction(match, Show(steps)).When(evt);
    public Action WhenAndReload(string name, params Action[] actions) => new ChainedAction(match, actions).When(new Event(name));

    // Once in a game.
    public Action WhenOnce(string name, params TutorialAction[] steps) => WhenOnce(new Event(name), steps);
    public Action WhenOnce(string name, out int id, params TutorialAction[] steps) => WhenOnce(new Event(name), out id, steps);
    public Action WhenOnce(Event evt, params TutorialAction[] steps) => WhenOnce(evt, out _, steps);
    public Action WhenOnce(Event evt, out int id, params TutorialAction[] steps) => WhenOnceAction(evt, out id, Show(steps));

    public Action WhenOnceAction(string name, params Action[] actions) => WhenOnceAction(new Event(name), actions);
    public Action WhenOnceAction(string name, out int id, params Action[] actions) => WhenOnceAction(new Event(name), out id, actions);
    public Action WhenOnceAction(Event evt, params Action[] actions) => WhenOnceAction(evt, out _, actions);
    public Action WhenOnceAction(Event evt, out int id, params Action[] actions) =>
        Step(out id, record => [.. actions, record])?.WhenOnce(evt) ?? Skip();

    /// <param name="generator">Gets the action that notes the step as done, and puts it where it sees fit.</param>
    public Action WhenOnceAction(Event evt, Func<Action, IEnumerable<Action>> generator) => Step(out _, generator)?.WhenOnce(evt) ?? Skip();

    /// <summary>Takes the next number. None when the playmat says that the step of that number is done.</summary>
    private ChainedAction? Step(out int id, Func<Action, IEnumerable<Action>> generator)
    {
        id = counter++;
        if (match.Playmat.GetAttributeValue(CoreAttributes.TutorialEventTriggers, null)?.Contains(id) ?? false)
            return null;

        var record = new AddToIntListAttribute(CoreAttributes.TutorialEventTriggers, id, match).Targeting(match.Playmat);
        return new ChainedAction(match, generator(record));
    }

    private Action Skip() => new NoopAction(match);

    private Action[] Show(TutorialAction[] steps) => Array.ConvertAll<TutorialAction, Action>(steps, step => new EmitTutorialEvent(match, step));
}

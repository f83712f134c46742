using Vesk.attributes;
using Vesk.context;

namespace Vesk.triggers;

/// <summary>
/// Lets entities act in the phases of a match. The subscriptions stand in an attribute of the playmat as well, so they
/// are saved with the match.
/// </summary>
public sealed class TriggerPublisher(Match match)
{
    private readonly Dictionary<int, List<Trigger>> triggerMap = [];

    /// <summary>Subscribes what the playmat lists. Call it once after the match was made or restored.</summary>
    /// <remarks>The listed objects themselves get the callbacks: two matches that run at once each need their own reading of a save.</remarks>
    public void Init()
    {
        foreach (var trigger in match.Playmat.GetAttributeValue(JYAttributes.Triggers, null) ?? [])
        {
            OwnerOf(trigger).InitializeTrigger(trigger);
            Subscribe(trigger);
        }
    }

    public void AddSubscriber(Trigger trigger)
    {
        Subscribe(trigger);
        NoteOnPlaymat();
    }

    public void RemoveSubscriber(Trigger trigger)
    {
        if (triggerMap.TryGetValue(trigger.phase, out var triggers))
            triggers.Remove(trigger);
        NoteOnPlaymat();
    }

    /// <summary>The actions of everybody who acts in the phase. Who subscribes or leaves meanwhile does so for the next time.</summary>
    public IEnumerable<Action> OnTrigger(int phase, Context context)
    {
        if (!triggerMap.TryGetValue(phase, out var triggers))
            yield break;

        foreach (var trigger in triggers.ToArray())
        {
            foreach (var action in CallbackOf(trigger)(phase, match, context))
                yield return action;
        }
    }

    private void Subscribe(Trigger trigger)
    {
        if (!triggerMap.TryGetValue(trigger.phase, out var triggers))
            triggerMap.Add(trigger.phase, triggers = []);
        if (!triggers.Contains(trigger))
            triggers.Add(trigger);
    }

    private void NoteOnPlaymat() =>
        match.Playmat.SetAttribute(JYAttributes.Triggers, [.. triggerMap.Values.SelectMany(triggers => triggers)]);

    private TriggerDefinition OwnerOf(Trigger trigger) =>
        (trigger.source is null ? null : match.Entities.GetValueOrDefault(trigger.source)) as TriggerDefinition
            ?? throw new InvalidOperationException($"The saved trigger of {trigger.source} has no {nameof(TriggerDefinition)} in the match.");

    private static Func<int, Match, Context, IEnumerable<Action>> CallbackOf(Trigger trigger) =>
        trigger.onTrigger as Func<int, Match, Context, IEnumerable<Action>>
            ?? throw new InvalidOperationException(
                $"The trigger of {trigger.source} has no callback. Set it in {nameof(TriggerDefinition.InitializeTrigger)}.");
}

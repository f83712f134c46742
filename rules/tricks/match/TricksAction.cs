using Vesk.actions;
using Vesk.entities;
using Vesk.events;
using Vesk.messages;

namespace tricks.vesk.actions;

/// <summary>A step of the card game.</summary>
public abstract class TricksAction(TricksMatch match) : Action(match)
{
    public TricksMatch TricksMatch { get; } = match;
    public TricksPlaymat TricksPlaymat => TricksMatch.TricksPlaymat;

    /// <summary>Tells scripts that something of <see cref="TricksEvents"/> happens.</summary>
    protected Action Fire(string eventName) =>
        // Hardly any game has a script, and events come with every card.
        EventReactor.IsIdle ? Match.Nothing : new Event(eventName).Fire(Match);

    /// <summary>Plays an effect where the entity lies.</summary>
    protected void ShowAt(Entity place, PlayFXAt effect) => RunNow(effect.WithContext(place));
}

using Vesk.attributes;

namespace Vesk.actions.tutorial;

/// <summary>
/// Notes on the target which features the clients must not offer, so that nothing distracts from a lesson. It sends no news: a script
/// does this before all else, and the clients find it in the game that they are shown next.
/// </summary>
public sealed class TutorialDisableActions(Match m, params string[] actions) : InstantAction(m)
{
    protected override void Do() => Target.SetAttribute(
        CoreAttributes.TutorialDisabledActions, [.. Target.GetAttributeValue(CoreAttributes.TutorialDisabledActions, null) ?? [], .. actions]);
}

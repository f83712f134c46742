using Vesk.attributes;

namespace Vesk.actions.tutorial;

/// <summary>Notes on the target which features the clients must not offer, so that nothing distracts from a lesson.</summary>
public sealed class TutorialDisableActions(Match m, params string[] actions) : InstantAction(m)
{
    protected override void Do() => Target.SetWithNews(
        CoreAttributes.TutorialDisabledActions, [.. Target.GetAttributeValue(CoreAttributes.TutorialDisabledActions, null) ?? [], .. actions]);
}

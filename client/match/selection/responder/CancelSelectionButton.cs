using Stage;
using zyv.core;
using zyv.core.data;

namespace ravirorade.match.selection;

/// <summary>Shows a button while the open choice may be left without a pick. It must not sit on that button itself.</summary>
public sealed class CancelSelectionButton : VersionedView<ZOVSelectionResponder>
{
    /// <summary>Inactive in the scene.</summary>
    [Authored]
    public SceneObject? cancelObject;

    public override void OnStarted()
    {
        Model = Finder.FindOrThrow<ZOVSelectionResponder>();
        base.OnStarted();
    }

    public void Event_Submit() => Model!.AttemptAdvance();

    protected override void dirtyUpdate() => cancelObject.OrNone()?.IsActive = Model is { MayAdvance: true, FiltersActive: false };
}

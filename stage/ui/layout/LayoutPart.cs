namespace Stage.UI;

/// <summary>A component whose mere presence changes the layout.</summary>
public abstract class LayoutPart : Element, IOnActivated, IOnDeactivated
{
    void IOnActivated.OnActivated() => Relayout();

    void IOnDeactivated.OnDeactivated() => Relayout();

    /// <summary>The object's component of that class, if it is switched on.</summary>
    internal static T? On<T>(Transform? transform) where T : LayoutPart =>
        transform?.Get<T>() is { enabled: true } part ? part : null;
}

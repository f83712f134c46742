namespace Stage.UI;

/// <summary>
/// A component that works on its object's rectangle. An object that has none gets one that fills the parent.
/// </summary>
public abstract class Element : Component
{
    public RectangleTransform Rectangle => (RectangleTransform)transform;

    /// <summary>Sets a field and asks for a new picture, unless nothing changes.</summary>
    protected bool Repaint<T>(ref T setting, T value)
    {
        if (EqualityComparer<T>.Default.Equals(setting, value))
            return false;
        setting = value;
        Repaint();
        return true;
    }

    /// <summary>Asks for a new picture, unless it can't be seen anyway.</summary>
    protected internal void Repaint()
    {
        Stillness.Disturb();
        if (!Redraw.IsRequested && Life.HasFlag(LifeFlags.Activated) && !CanvasGroup.Hides(transform))
            Redraw.Request();
    }

    /// <summary>Sets a field that sizes or places depend on, unless nothing changes.</summary>
    protected bool Relayout<T>(ref T setting, T value)
    {
        if (EqualityComparer<T>.Default.Equals(setting, value))
            return false;
        setting = value;
        Relayout();
        return true;
    }

    protected void Relayout() => (Owner?.transform as RectangleTransform)?.MarkLayoutStale();

    internal override void Prepare(SceneObject owner) => GiveRectangle(owner);

    internal static void GiveRectangle(SceneObject owner)
    {
        if (owner.transform is not RectangleTransform)
            owner.Add(Place.Fill());
    }
}

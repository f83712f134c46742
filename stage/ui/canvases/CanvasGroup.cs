namespace Stage.UI;

/// <summary>Fades, locks or lets pointers through everything on and below its object at once.</summary>
public sealed class CanvasGroup : Component, IOnActivated, IOnDeactivated
{
    /// <summary>All of it fades as one picture. At 0 it costs nothing to paint, but pointers still hit it.</summary>
    [Authored]
    public float Alpha
    {
        get;
        set
        {
            var alpha = Scalar.Clamp01(value);
            if (field == alpha)
                return;
            field = alpha;
            if (Life.HasFlag(LifeFlags.Activated) && !Hides(transform.Parent))
                Redraw.Request();
        }
    } = 1;

    /// <summary>Without it, the controls below are disabled.</summary>
    [Authored]
    public bool Interactable
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            if (Life.HasFlag(LifeFlags.Activated))
                TellAllBelow(transform);
        }
    } = true;

    /// <summary>Without it, pointers go through to what lies behind.</summary>
    [Authored]
    public bool BlocksRays { get; set => Stillness.Change(ref field, value); } = true;

    /// <summary>Whether every group on and above it is interactable.</summary>
    public static bool AllowsInteraction(Transform? place) => !AnyAbove(place, static group => !group.Interactable);

    /// <summary>The product of the alphas on and above it.</summary>
    public static float AlphaAt(Transform? place) => place is null ? 1 : (On(place)?.Alpha ?? 1) * AlphaAt(place.Parent);

    internal static bool Hides(Transform? place) => AnyAbove(place, static group => group.Alpha <= 0);

    internal static bool LetsRaysThrough(Transform? place) => AnyAbove(place, static group => !group.BlocksRays);

    internal static CanvasGroup? On(Transform place) => place.Get<CanvasGroup>() is { enabled: true } group ? group : null;

    void IOnActivated.OnActivated() => TakeEffect();

    void IOnDeactivated.OnDeactivated()
    {
        // The graphics below can't ask: before their turn, an animator that faded the group in has put its alpha back to 0.
        if (!Hides(transform.Parent))
            Redraw.Request();
        TakeEffect();
    }

    private static bool AnyAbove(Transform? place, Func<CanvasGroup, bool> condition)
    {
        for (; place is not null; place = place.Parent)
        {
            if (On(place) is { } group && condition(group))
                return true;
        }
        return false;
    }

    private void TakeEffect()
    {
        if (Alpha < 1)
            Redraw.Request();
        if (!Interactable)
            TellAllBelow(transform);
    }

    private static void TellAllBelow(Transform place)
    {
        var components = place.gameObject.ComponentList;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is IOnCanvasGroupChanged && components[i].Life.HasFlag(LifeFlags.Activated))
                Callback.Run(components[i], static component => ((IOnCanvasGroupChanged)component).OnCanvasGroupChanged());
        }
        for (var i = 0; i < place.ChildList.Count; i++)
            TellAllBelow(place.ChildList[i]);
    }
}

/// <summary>A canvas group on or above its object has become interactable, or has ceased to be.</summary>
public interface IOnCanvasGroupChanged
{
    void OnCanvasGroupChanged();
}

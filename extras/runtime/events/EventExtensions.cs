using Vesk.json.events;

namespace zyv.core.events;

/// <summary>
/// Sends and hears events of any object: <c>card.AddListener&lt;CardPlayed&gt;(OnCardPlayed)</c>. Where no event bus runs, all
/// of it does nothing.
/// </summary>
/// <inheritdoc cref="EventDispatcher" path="/remarks"/>
public static class EventExtensions
{
    /// <inheritdoc cref="EventDispatcher" path="/remarks"/>
    public static void AddListener<T>(this object? source, Action<T> listener)
    {
        if (source is not null)
            EventDispatcher.Instance?.AddListener(listener, source);
    }

    /// <inheritdoc cref="EventDispatcher" path="/remarks"/>
    public static void AddListener<T>(this object? source, Action listener)
    {
        if (source is not null)
            EventDispatcher.Instance?.AddListener<T>(listener, source);
    }

    public static void RemoveListener<T>(this object? source, Action<T> listener) =>
        EventDispatcher.Instance?.RemoveListener(listener, source);

    public static void RemoveListener<T>(this object? source, Action listener) =>
        EventDispatcher.Instance?.RemoveListener<T>(listener, source);

    /// <summary>An event that was sent before stays as it is: this object sends a copy.</summary>
    public static void DispatchEvent(this object source, ZYVEvent? evt)
    {
        if (evt is null)
            return;
        if (evt.Source is not null)
            evt = evt.CloneWithNewSource();
        evt.Source = source;
        EventDispatcher.Instance?.DispatchEvent(evt);
    }
}

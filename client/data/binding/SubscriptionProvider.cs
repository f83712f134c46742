using System.Diagnostics.CodeAnalysis;
using Stage;

namespace zyv.core.data;

/// <summary>
/// Sits at the top of a screen, a row or a prompt, and hands its composition to the subscribers on and below its object.
/// Late in every frame it lets them look for changes. One that fails is logged, and holds up none of the others.
/// </summary>
[LateStep(LateStep.Subscriptions)]
public class SubscriptionProvider : Component, IView<DataComposition>, IAfterEveryFrame
{
    private readonly List<ISubscriber> subscribers = [];

    // Calls walk a copy, since a subscriber may destroy another one. It is made anew only after the list has changed.
    private ISubscriber[]? snapshot;

    public DataComposition? Data
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            if (value is null)
                Log.Error("SubscriptionProvider.Data set to null!", this);
            else
                Deliver();
        }
    }

    DataComposition? IView<DataComposition>.Model
    {
        get => Data;
        set => Data = value;
    }

    private ISubscriber[] Snapshot => snapshot ??= [.. subscribers];

    /// <summary>Joins the nearest provider on or above the subscriber's object.</summary>
    public static void Subscribe(ISubscriber subscriber, out SubscriptionProvider provider, bool updateDataImmediately = true)
    {
        provider = getProvider(subscriber);
        provider.add(subscriber, updateDataImmediately);
    }

    public static void Unsubscribe(SubscriptionProvider? provider, ISubscriber subscriber) => provider.OrNone()?.remove(subscriber);

    public static bool TryGetProvider(ISubscriber subscriber, [NotNullWhen(true)] out SubscriptionProvider? provider) =>
        (provider = subscriber.transform.GetAbove<SubscriptionProvider>()) is not null;

    void IAfterEveryFrame.AfterEveryFrame()
    {
        foreach (var subscriber in Snapshot)
        {
            try
            {
                subscriber.ManagedUpdate();
            }
            catch (Exception exception)
            {
                Log.Exception(exception, subscriber);
            }
        }
    }

    private static SubscriptionProvider getProvider(ISubscriber subscriber) => TryGetProvider(subscriber, out var provider)
        ? provider
        : throw new InvalidOperationException($"Subscriber of type {subscriber.GetType().Name} on {subscriber.transform.Name} found no provider.");

    private void Deliver()
    {
        foreach (var subscriber in Snapshot)
        {
            try
            {
                subscriber.OrNone()?.Republish();
            }
            catch (Exception exception)
            {
                Log.Exception(exception, subscriber);
            }
        }
    }

    private void add(ISubscriber subscriber, bool updateDataImmediately)
    {
        subscribers.Add(subscriber);
        snapshot = null;
        if (updateDataImmediately && Data is not null)
            subscriber.Republish();
    }

    private void remove(ISubscriber subscriber)
    {
        subscribers.Remove(subscriber);
        snapshot = null;
    }
}

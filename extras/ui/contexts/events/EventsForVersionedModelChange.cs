/*
 * Compares the model's version with the last one seen, once a frame, and raises the event if they
 * differ; subclasses only supply the model.
 */
using Stage;
using Vesk.utils;

namespace zyv.core.util;

/// <summary>Raises an event in each frame in which a model has changed.</summary>
public abstract class EventsForVersionedModelChange<T> : Component, IEveryFrame where T : class, IVersionedModel
{
    [Authored]
    internal WiredEvent onVersionChanged = new();

    private ulong cachedVersion;

    protected abstract T? Model { get; }

    public void EveryFrame()
    {
        // Several changes between two frames, say from version 3 to 6, raise one event.
        if (Model is not { } model || model.Version == cachedVersion)
            return;
        // Stored before raising, so a change made by a listener counts in the next frame.
        cachedVersion = model.Version;
        onVersionChanged.Raise();
    }
}

public sealed class EventsForVersionedParentTransformChange : EventsForVersionedModelChange<VersionedParentTransform>
{
    [Authored]
    internal VersionedParentTransform? versionedTransform;

    protected override VersionedParentTransform? Model => versionedTransform;
}

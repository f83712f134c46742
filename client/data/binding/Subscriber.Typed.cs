using System.Diagnostics.CodeAnalysis;

namespace zyv.core.data;

/// <summary>A subscriber to one part of the composition: the first <typeparamref name="T"/>. A composition without one leaves it the last.</summary>
public abstract class Subscriber<T> : Subscriber where T : class
{
    /// <summary>None until a composition with such a part has arrived.</summary>
    [NotNull]
    public T? Model { get => field!; private set; }

    protected virtual T model
    {
        get => Model;
        set
        {
            ArgumentNullException.ThrowIfNull(value);
            if (Model == value)
                return;
            Model = value;
            modelChanged();
        }
    }

    protected override DataComposition? data
    {
        set
        {
            if (data == value)
                return;
            base.data = value;
            if (value?.TryGetOne<T>() is { } part)
                model = part;
        }
    }

    /// <summary>Another object has become the model. Follows <see cref="Subscriber.dataChanged"/>.</summary>
    protected virtual void modelChanged() { }
}

using marro;

namespace tricks.match;

/// <summary>Shows something of the card in a pile that holds one at most, such as a play area.</summary>
public abstract class InPlayCardObserver : ContainerViewObserver
{
    public override void OnStarted()
    {
        base.OnStarted();

        // In a resumed game the card may have been there first.
        DirtyUpdate();
    }

    public sealed override void DirtyUpdate() => show(parent?.data?.Children is [var first, ..] ? first.TryGetOne<CardData>() : null);

    /// <param name="card">None for an empty pile.</param>
    protected abstract void show(CardData? card);
}

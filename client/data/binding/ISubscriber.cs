using Stage;

namespace zyv.core.data;

/// <summary>What a <see cref="SubscriptionProvider"/> needs of those below it.</summary>
public interface ISubscriber
{
    Transform transform { get; }

    DataComposition? Data { get; }

    /// <summary>The provider has a composition: take it.</summary>
    void Republish();

    /// <summary>Once per frame, after everything else has had its turn to change the models.</summary>
    void ManagedUpdate();
}

using Stage;

namespace marro;

/// <summary>Lets observers see the entity as their view is bound, even those that are inactive and haven't started.</summary>
public sealed class ObserverInitStrategy : EntityViewInitializationStrategy
{
    [Authored]
    public List<Observer?> observersToInit = [];

    public override void Init(EntityView view)
    {
        foreach (var observer in observersToInit)
            observer.OrNone()?.Init();
    }
}

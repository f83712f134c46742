using Stage;

namespace marro;

/// <summary>What a view does at the very moment it is bound, where the next dirty pass would be too late.</summary>
public abstract class EntityViewInitializationStrategy : Component
{
    public abstract void Init(EntityView view);
}

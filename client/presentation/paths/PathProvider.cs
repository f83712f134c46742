using Stage;

namespace marro;

/// <summary>Chooses how the cards of a move fly. The view manager has one for the whole table, and a pile may have its own.</summary>
public abstract class PathProvider : Component
{
    /// <summary>Its owner calls this once, before the first move.</summary>
    public abstract void Init();

    /// <summary>Sets the move's path and stagger, or leaves it without a path.</summary>
    public abstract void AddPathToContext(MoveContext context);
}

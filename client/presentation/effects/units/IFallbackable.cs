namespace marro;

/// <summary>A table that can be lent a second one of its kind, to ask for what it lacks.</summary>
public interface IFallbackable<in T>
{
    /// <summary>In place of the one that it had.</summary>
    void AddFallback(T fallback);

    void RemoveFallback();
}

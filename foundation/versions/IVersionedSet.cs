namespace Vesk.utils;

/// <summary>A set whose changes are polled.</summary>
public interface IVersionedSet<T> : IVersionedModel, ICollection<T>
{
    new IEnumerator<T> GetEnumerator();
}

namespace Utils.commands;

/// <summary>Turns an order round.</summary>
public sealed class DescendingComparer<T>(IComparer<T> innerComparer) : IComparer<T>
{
    // By its sign, since the smallest number has no negation.
    public int Compare(T? x, T? y) => -Math.Sign(innerComparer.Compare(x, y));
}

/*
 * Copies arrays, lists, sets and dictionaries into new collections of the same kind, passing their
 * contents through TreeCopy.Take, which decides whether a value is kept, redirected or copied. The
 * new collection is remembered while still empty: if an element leads back to the collection, Take
 * finds this copy instead of copying without end.
 */
namespace Stage;

internal sealed class ArrayCopier<T> : ObjectCopier
{
    public override object Copy(object original, TreeCopy run)
    {
        var from = (T[])original;
        var to = new T[from.Length];
        run.Remember(original, to);
        for (var i = 0; i < from.Length; i++)
            to[i] = run.Take(from[i]);
        return to;
    }
}

internal sealed class ListCopier<T> : ObjectCopier
{
    public override object Copy(object original, TreeCopy run)
    {
        var from = (List<T>)original;
        var to = new List<T>(from.Count);
        run.Remember(original, to);
        foreach (var item in from)
            to.Add(run.Take(item));
        return to;
    }
}

internal sealed class SetCopier<T> : ObjectCopier
{
    public override object Copy(object original, TreeCopy run)
    {
        var from = (HashSet<T>)original;
        // The comparer is handed on, so that the copy judges equality as the original does.
        var to = new HashSet<T>(from.Count, from.Comparer);
        run.Remember(original, to);
        foreach (var item in from)
            to.Add(run.Take(item));
        return to;
    }
}

internal sealed class DictionaryCopier<TKey, TValue> : ObjectCopier where TKey : notnull
{
    public override object Copy(object original, TreeCopy run)
    {
        var from = (Dictionary<TKey, TValue>)original;
        var to = new Dictionary<TKey, TValue>(from.Count, from.Comparer);
        run.Remember(original, to);
        // Keys are taken like values: a key that is an object of the copied tree becomes its
        // counterpart.
        foreach (var (key, value) in from)
            to.Add(run.Take(key), run.Take(value));
        return to;
    }
}

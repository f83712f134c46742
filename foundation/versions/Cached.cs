namespace Utils;

/// <summary>A value computed when first asked for and kept until somebody says that it no longer holds.</summary>
public class Cached<T>(Func<T> generator)
{
    private bool _cached;
    private T _cache = default!;

    public T Get()
    {
        if (!_cached)
        {
            _cache = generator();
            _cached = true;
        }
        return _cache;
    }

    public void Invalidate()
    {
        _cached = false;
        _cache = default!;
    }
}

using Stage;

namespace marro;

/// <summary>Parts of a template that belong together, under a name.</summary>
public class NamedGroup<T> : LocalData<string>
{
    [Authored]
    public string key = "";

    [Authored]
    public T[] Items = [];

    public string GetKey() => key;
}

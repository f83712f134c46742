namespace Vesk.json;

/// <summary>Turns values into JSON texts. Each thread keeps one walker for the compact form, so that its room is made once.</summary>
public sealed class ZyvJsonWriter
{
    private const int largestKept = 1 << 20;

    [ThreadStatic] private static ZyvModelWalker? spare;

    public string Write(object? value, bool prettyPrint)
    {
        if (prettyPrint)
            return new ZyvModelWalker(prettyPrint: true).Write(value);

        // A class that writes another text while it is being written gets a walker of its own.
        var modelWalker = spare ?? new ZyvModelWalker(prettyPrint: false);
        spare = null;
        try
        {
            return modelWalker.Write(value);
        }
        finally
        {
            if (modelWalker.Room <= largestKept)
                spare = modelWalker;
        }
    }
}

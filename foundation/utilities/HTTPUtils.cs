using System.Collections.Specialized;

namespace Utils;

public static class HTTPUtils
{
    /// <summary>The names and values behind the question mark of an address, as they stand there: nothing is decoded.</summary>
    public static NameValueCollection ParseQueryString(string s)
    {
        var pairs = new NameValueCollection(StringComparer.OrdinalIgnoreCase);
        foreach (var piece in s[(s.IndexOf('?') + 1)..].Split('&'))
        {
            var parts = piece.Split('=');
            pairs.Add(parts[0], parts.Length == 2 ? parts[1] : string.Empty);
        }
        return pairs;
    }
}

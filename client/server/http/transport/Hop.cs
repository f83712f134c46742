namespace zyv.core.networking;

/// <summary>What is asked of one server. A request is one hop, and one more for each redirect.</summary>
internal sealed record Hop(Uri Address, string Method, IReadOnlyDictionary<string, string> Headers, UploadHandler? Body)
{
    /// <inheritdoc cref="ServerAddress.Objection"/>
    public static string? Objection(Uri? address, bool withSecrets = false) => address is { Scheme: "http" or "https" }
        ? ServerAddress.Objection(address, withSecrets)
        : "The address is no web address.";

    public static bool IsRedirect(int status) => status is 301 or 302 or 303 or 307 or 308;

    /// <summary>Headers and body may hold the player's token or password, so they stay with the server that they were meant for.</summary>
    /// <exception cref="IOException">The redirect is not to be followed.</exception>
    public Hop Redirected(int status, Uri location)
    {
        var target = new Uri(Address, location);
        if (Objection(target) is { } objection)
            throw new IOException(objection);

        var becomesGet = status == 303 ? Method != "HEAD" : status is 301 or 302 && Method == "POST";
        var next = becomesGet ? new Hop(target, "GET", Headers, Body: null) : this with { Address = target };
        if (Uri.Compare(Address, target, UriComponents.SchemeAndServer, UriFormat.UriEscaped, StringComparison.OrdinalIgnoreCase) == 0)
            return next;

        return next.Body is null
            ? next with { Headers = Headers.Where(IsRange).ToDictionary() }
            : throw new IOException($"The request's body is not sent on to another server ({target.Authority}).");
    }

    // It tells nothing of the player, and without it a resumed download would get the file's beginning once more.
    private static bool IsRange(KeyValuePair<string, string> header) => header.Key.Equals("Range", StringComparison.OrdinalIgnoreCase);
}

using Vesk.json;

namespace Services;

/// <summary>A service's "no", thrown by its handler: becomes the answer's status and body.</summary>
internal sealed class Refusal(int status, string body) : Exception
{
    public int Status => status;

    public string Body => body;

    /// <summary>As the account service says no.</summary>
    /// <param name="reason">The key of a text for the player.</param>
    public static Refusal Because(int status, string text, string reason) =>
        new(status, JSON.ToJSON(new Dictionary<string, object> { ["error"] = status, ["txt"] = text, ["loc"] = reason }));
}

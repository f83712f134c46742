using Vesk.json;
using zyv.core;

namespace ravirorade.menus.commands;

/// <summary>A service that says no may say why in the body of its answer, as {"error": "the text's key"}.</summary>
internal static class Refusal
{
    public static bool IsOne(ErrorInfo status) => status.Code is 400 or 403;

    /// <param name="status">Its exception's message is the answer's body.</param>
    /// <param name="otherwise">Also for a reason that no player could read.</param>
    public static string ReasonIn(ErrorInfo status, string otherwise) =>
        IsOne(status) && JSON.Deserialize<Dictionary<string, string>>(status.Exception?.Message)?.GetValueOrDefault("error") is { } reason && ServiceWords.CanBeRead(reason)
            ? reason
            : otherwise;
}

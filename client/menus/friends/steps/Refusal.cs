using Vesk.json;
using Vesk.utils.localization;
using zyv.core;

namespace ravirorade.menus.commands;

/// <summary>A service that says no may say why: the body of its answer then names a text, as {"error": "the text's key"}.</summary>
internal static class Refusal
{
    public static bool IsOne(ErrorInfo status) => status.Code is 400 or 403;

    /// <param name="status">Its exception's message is the answer's body.</param>
    /// <param name="otherwise">Also for a reason that this version of the game has no words for: no player should read a key.</param>
    public static string ReasonIn(ErrorInfo status, string otherwise) =>
        IsOne(status) && JSON.Deserialize<Dictionary<string, string>>(status.Exception?.Message)?.GetValueOrDefault("error") is { } key && L.Has(key)
            ? key
            : otherwise;
}

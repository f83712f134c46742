using Stage.UI;
using Vesk.attributes;
using Vesk.utils.ids;
using Vesk.utils.localization;
using zyv.core.account;

namespace zyv.core.notifications;

/// <summary>What a pop-up says about an online game. Its body has a variant for each number of players, up to four.</summary>
public sealed class NotificationPopupData
{
    private const int MostPlayers = 4;

    /// <param name="titleLocKey">The key of a text.</param>
    /// <param name="bodyLocKey">The beginning of a key. The number of players follows, and the others' names go into the text.</param>
    /// <param name="usernames">The players. The name of whoever is logged in is left out.</param>
    /// <param name="gameID">None if there is no game to open.</param>
    /// <param name="isActionable">Whether the pop-up offers to open the game.</param>
    public NotificationPopupData(string titleLocKey, string bodyLocKey, IEnumerable<string> usernames, GameID? gameID, bool isActionable)
    {
        var self = AccountProvider.Find().Account.GetAttribute(JYAttributes.ScreenName).Value;
        string[] others = [.. usernames.Select(name => name.Trim()).Where(name => name != self)];
        Title = L.LT(titleLocKey);
        Body = L.LT($"{bodyLocKey}.{Math.Min(others.Length + 1, MostPlayers)}", [.. others.Select(static name => Markup.Escape(name.AsPlayerName()))]);
        (GameID, IsActionable) = (gameID, isActionable);
    }

    public string Title { get; }

    public string Body { get; }

    public GameID? GameID { get; }

    public bool IsActionable { get; }
}

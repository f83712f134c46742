using Vesk.json;

namespace Services;

/// <summary>Starts games between players. So far it knows only the reasons not to.</summary>
internal sealed class GameService(AccountBook accounts, SocialService social)
{
    public void Open(Door door) => door.Get("/game/v1/startfriendgame", StartFriendGame);

    private string StartFriendGame(Request request)
    {
        var player = request.Player;
        var friend = accounts.ByID(request.Query("accounts")) ?? throw Because(400, "dialogmessages.addfriend.accountnotfound");
        if (!social.Relations.AreFriends(player, friend))
            throw Because(403, "friends.game.strangers");
        throw new Refusal(503, "No game can be played here yet.");
    }

    /// <param name="reason">The key of a text for the player.</param>
    private static Refusal Because(int status, string reason) => new(status, JSON.ToJSON(new Dictionary<string, string> { ["error"] = reason }));
}

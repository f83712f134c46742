/*
 * Puts the online games screen and the notices into known states at two window sizes and saves a
 * picture of each, for a person to judge. List and Notices make up their data, so few or no real
 * games are needed at the service, and Failure breaks the request for the list instead. Each test
 * begins with Open, which arranges the window size and logs in. After that the order is to
 * prepare, wait for the prompt, let time pass, and only then take the picture.
 */
using marro.src.account;
using Networking.game.messages.pbm;
using ravirorade.data;
using ravirorade.menus.prompts;
using ravirorade.vesk.data;
using Services;
using Vesk;
using Vesk.json;
using Vesk.messages;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.notifications;
using zyv.core.ui.prompt.prompts;

namespace Tests;

/// <summary>"Your games" with none, few and many, and each notice.</summary>
[Explicit("Leaves artifacts/pictures/games-*.png and notice-*.png, to be looked at.")]
public sealed class GamesPictures : OnlineGamesTest
{
    /// <summary>
    /// GameOf goes round these seven, so in a list of twelve the first five come twice. Long names
    /// and markup are among them because they strain the layout, and Notices relies on the second
    /// being the long one.
    /// </summary>
    private static readonly string[] Names = ["Friederike", "WilhelminaAmaliaMathilde", "Corvin", "<b>Ida</b>", "Bastian", "Anselm", "Theodora"];

    [Test]
    public void List([Values(0, 4, 5, 12)] int games, [Values("960x600", "1280x800")] string window)
    {
        Open(window);
        Press("Play online");
        var screen = Await<OnlineMatchesPrompt>();
        Host.RunSeconds(1);
        // The rows go straight into the data that the open screen shows, so no such games have to
        // be begun at the service.
        screen.PromptData.GetOne<ReconnectableGamesData>().UpdateWith(Enumerable.Range(0, games).Select(GameOf));
        Host.RunSeconds(2);
        SavePicture($"games-{games}");
    }

    [Test]
    public void Failure([Values("960x600", "1280x800")] string window)
    {
        Open(window);
        // The fault has to be there before the screen is opened, so that its first request meets
        // it.
        Services.Break(Fault.Refusing, "getgames");
        Press("Play online");
        Await<OnlineMatchesPrompt>();
        Host.RunSeconds(2);
        SavePicture("games-failure");
        Game.TakeErrors();
    }

    [Test]
    public void Notices([Values("960x600", "1280x800")] string window)
    {
        Open(window);
        var players = new[] { "Mirabelle", Names[1] }.Select(name => new AccountIDUsernameMetadata { accountID = new AccountID(), username = name }).ToArray();
        // The challenge copies these options before it adds FriendGame, so the key doesn't turn up
        // in the notices that share the dictionary.
        Dictionary<string, string> casual = new() { ["matchType"] = "Casual" };
        (string Name, object Message)[] notices =
        [
            ("turn", new PBMTurnReady { GameID = new GameID(), playerSlots = players, GameOptions = casual, TurnNumber = 3 }),
            ("challenge", new PBMTurnReady { GameID = new GameID(), playerSlots = players, GameOptions = new(casual) { ["FriendGame"] = "True" }, TurnNumber = 1 }),
            ("live", new PBMTurnReady { GameID = new GameID(), playerSlots = players, GameOptions = new() { ["matchType"] = "Live" }, TurnNumber = 1 }),
            ("match", new PBMMatchFound { GameID = new GameID(), playerSlots = players, GameOptions = casual }),
            ("over", new tricks.vesk.networking.TricksGameResults { GameID = new GameID(), results = [.. players.Select(player => new tricks.vesk.networking.TricksGameResultsEntry { accountID = player.username == "Mirabelle" ? new(Mirabelle.ID) : player.accountID, playerName = player.username })] }),
            ("resigned", new PBMGameResigned { GameID = new GameID(), playerSlots = players, GameOptions = casual }),
        ];
        // The games exist only in these messages, so the question whether they still wait is cut
        // off instead of being answered with no.
        Services.Break(Fault.Cut, "isplayerstillactiveingame");
        Finder.FindOrThrow<Notifications>().Request();
        foreach (var (name, message) in notices)
        {
            Services.Notify(Mirabelle, JSON.ToJSON(message));
            Await<IPromptWithData>();
            Host.RunSeconds(1);
            SavePicture($"notice-{name}");
            Services.Break(Fault.Cut, "playturn");
            (Prompts[^1] as IDismissablePrompt)?.Dismiss();
            (Prompts[^1] as ConfirmOrDenyPrompt)?.Resolve(false);
            // The next notice is sent only once this one has left the screen, or Await might find
            // the old prompt.
            Game.RunUntil(() => Game.IsAtLandingMenu);
        }
        Game.TakeErrors();
    }

    /// <summary>
    /// The remainder by five decides the state: 0 and 1 are her turn, 2 and 3 the opponent's, 4 is
    /// finished and has nobody to play. Four games therefore show no finished one, five show the
    /// first, and twelve show two, numbers 4 and 9. Higher numbers were begun a millisecond later
    /// each, but had their last move almost fourteen hours earlier.
    /// </summary>
    private static SaveMetaData GameOf(int number)
    {
        var (me, other) = (AccountUtils.GetLocalAccountID(), new AccountID());
        return new()
        {
            gameID = new GameID(), matchType = ZOVMatchTypes.CasualType, createdAt = 1798325000000 + number, lastMove = 1798325000000 - 50000000 * number,
            names = [new() { accountID = me, username = "Mirabelle" }, new() { accountID = other, username = Names[number % Names.Length] }],
            activePlayer = number % 5 < 2 ? me : number % 5 == 4 ? null : other, gameResults = number % 5 == 4 ? "{}" : null,
        };
    }

    private void Open(string window)
    {
        var size = window.Split('x').Select(int.Parse).ToArray();
        // Registered before LogIn, so that the size is set by the time the game starts. "960x600"
        // gives 960 for the width and 600 for the height.
        BeforeEachStart += host => (host.Screen.Width, host.Screen.Height) = (size[0], size[1]);
        LogIn();
    }
}

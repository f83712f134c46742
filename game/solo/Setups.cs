using marro.src.account;
using ravirorade.menus;
using ravirorade.vesk.data;
using Stage;
using tricks.vesk;
using tricks.vesk.tutorialScripts;
using Vesk.data;
using Vesk.utils.ids;
using Vesk.utils.localization;

namespace Tricks.Solo;

/// <summary>The games that can be played on this device. Saves are filed under their ids, so those must never change.</summary>
internal static class Setups
{
    public const string SoloName = "Solo";
    public const string PassAndPlayName = "PassAndPlay";

    private const string CataloguePath = "OfflineMatches";
    private const int MediumLevel = 1;

    // Text keys.
    private const string Alone = "players.alone";
    private const string ComputerName = "players.computer";

    /// <summary>The service that offers them all. No set-up is made until a menu asks for one.</summary>
    public static OfflineMatchesManager Catalogue()
    {
        Assets.Register(CataloguePath, static () => new TricksOfflineMatches
        {
            matches = new([Solo(), PassAndPlay(), Tutorial(), .. ChallengeLadder.All()]),
        });
        return new TricksOfflineMatchesManager { assetPaths = [CataloguePath] };
    }

    public static TricksMatchInitData Solo() => Seated(AgainstComputer("5f0c3a1e-7b52-4d86-9a41-0c6e2d8b7f01", ZOVMatchTypes.SoloType, SoloName));

    public static TricksMatchInitData PassAndPlay() => Seated(Setup(
        "5f0c3a1e-7b52-4d86-9a41-0c6e2d8b7f02", ZOVMatchTypes.PassAndPlayType, PassAndPlayName, new("players.first"), new("players.second")));

    public static TricksMatchInitData Tutorial() =>
        Seated(AgainstComputer("5f0c3a1e-7b52-4d86-9a41-0c6e2d8b7f03", ZOVMatchTypes.TutorialType, TricksTutorial1Script.ScenarioName)).AsFirstTutorial();

    /// <summary>The person sits first. The accounts are still nobody's.</summary>
    public static TricksMatchInitData AgainstComputer(string id, string type, string scenario, int level = MediumLevel) =>
        Setup(id, type, scenario, new(Alone), new(level, name: ComputerName));

    /// <summary>The seats come with text keys for names. The computer keeps its key; a person's name is shown as it stands.</summary>
    private static TricksMatchInitData Setup(string id, string type, string scenario, params TricksPlayerMatchInitData[] seats)
    {
        var people = seats.Where(seat => seat.isHuman).ToList();
        var setup = new TricksMatchInitData(new GameID(id))
        {
            scenarioName = scenario,
            gameType = type,
            tricksPlayers = [.. seats],
            players = [.. seats],
            clientMatchOptions = new()
            {
                MinPlayers = seats.Length,
                MaxPlayers = seats.Length,
                MinHumanPlayers = people.Count,
                MaxHumanPlayers = people.Count,
                DefaultPlayerNames = [.. seats.Select(seat => seat.name!)],
            },
        };
        people.ForEach(person => person.name = L.LT(person.name));
        setup.AddOption(JYGameOptions.MatchType, type);
        setup.AddOption(JYGameOptions.Scenario, scenario);
        return setup;
    }

    /// <summary>With the accounts of this device, so that it can be played without a menu.</summary>
    private static TricksMatchInitData Seated(TricksMatchInitData setup)
    {
        foreach (var (seat, player) in setup.players.Index())
            player.accountID = seat == 0 ? AccountUtils.GetLocalAccountID() : AccountUtils.GetPlayerAccountID(seat);
        return setup;
    }
}

using marro.src.account;
using ravirorade.vesk.data;
using tricks.vesk;
using tricks.vesk.tutorialScripts;
using Vesk.data;
using Vesk.utils.ids;
using Vesk.utils.localization;

namespace Tricks.Solo;

/// <summary>The games that can be played on this device. Saves are filed under their ids, so those must never change.</summary>
internal static class Setups
{
    private const int MediumLevel = 1;

    public static TricksMatchInitData Solo() =>
        Setup("5f0c3a1e-7b52-4d86-9a41-0c6e2d8b7f01", ZOVMatchTypes.SoloType, Person(0, L.LT("players.alone")), Computer());

    public static TricksMatchInitData PassAndPlay() => Setup(
        "5f0c3a1e-7b52-4d86-9a41-0c6e2d8b7f02", ZOVMatchTypes.PassAndPlayType,
        Person(0, L.LT("players.numbered", 1)), Person(1, L.LT("players.numbered", 2)));

    public static TricksMatchInitData Tutorial() =>
        Setup("5f0c3a1e-7b52-4d86-9a41-0c6e2d8b7f03", ZOVMatchTypes.TutorialType, Person(0, L.LT("players.alone")), Computer()).AsFirstTutorial();

    private static TricksMatchInitData Setup(string id, string type, params TricksPlayerMatchInitData[] seats)
    {
        var setup = new TricksMatchInitData(new GameID(id)) { gameType = type, tricksPlayers = [.. seats], players = [.. seats] };
        setup.AddOption(JYGameOptions.MatchType, type);
        return setup;
    }

    private static TricksPlayerMatchInitData Person(int seat, string name) =>
        new(name, seat == 0 ? AccountUtils.GetLocalAccountID() : AccountUtils.GetPlayerAccountID(seat));

    /// <summary>Its name is a text key.</summary>
    private static TricksPlayerMatchInitData Computer() => new(MediumLevel, AccountUtils.GetPlayerAccountID(1), "players.computer");
}

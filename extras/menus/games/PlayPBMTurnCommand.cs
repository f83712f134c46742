/*
 * Fetches an online game's state, prepares the match model, changes the scene and then hands the
 * state to the offline match provider. Control runs from execute, which turns away a second entry
 * and limits the time, to Enter, which does the steps in order, and on to SetupOf, which turns the
 * answer into a setup. MatchModel carries the shared flags: EnteringMatch is held throughout, and
 * ExpectingRejoin is used up on the way.
 */
using System.Collections;
using marro.match.selectionUnblocking;
using marro.src.account;
using offlineChallenges;
using ravirorade.match.commands;
using Stage;
using Vesk;
using Vesk.data;
using Vesk.json;
using Vesk.messages;
using Vesk.utils.ids;
using vorn.match;
using zyv.core;
using zyv.core.commands;
using zyv.core.data;
using zyv.core.match;
using MatchType = zyv.core.match.MatchType;

namespace marro.matchMaking.commands;

/// <summary>Lays out an online game on the table of this device, unless the player sits there or is on the way to a match.</summary>
public sealed class PlayPBMTurnCommand(GameID gameID) : Command
{
    /// <summary>In seconds. No other match could be entered while this one is.</summary>
    private const float LongestEntry = 30;

    public PlayPBMTurnCommand(SaveData gameData) : this(gameData.gameID!)
    {
    }

    public PlayPBMTurnCommand(PBMTurnReady notice) : this(notice.GameID!)
    {
    }

    /// <summary>
    /// True as well when no MatchModel is found, so alone it doesn't prove that the player sits at
    /// this table. That is why execute also asks IsInMatch.
    /// </summary>
    public bool GameIDMatchesCurrentGame => !Finder.TryFind<MatchModel>(out var match) || match.GameID == gameID;

    protected override IEnumerator execute()
    {
        var (match, scenes) = (MatchModel.Find(), DataProvider.Get<SceneChangeModel>());
        if (match.EnteringMatch || scenes.LoadingScene is not null || (GameIDMatchesCurrentGame && scenes.IsInMatch()))
            yield break;

        match.EnteringMatch = true;
        try
        {
            yield return Enter(match).InterruptAfter(LongestEntry);
        }
        finally
        {
            // Cleared however Enter ends, even when it leaves early for want of a state. Left set,
            // it would make each later entry stop at the check above.
            match.EnteringMatch = false;
        }
    }

    /// <remarks>The table's state comes first: without it the player stays where they are.</remarks>
    private IEnumerator Enter(MatchModel match)
    {
        var request = new GameServiceRequest($"gamestate?gameID={gameID}");
        yield return request;
        if (request.Status().Failed || JSON.Deserialize<ActiveGameState>(request.Response.Text) is not { players: not null } game)
            yield break;

        match.ConfigureMatch(gameID, MatchType.PBM);
        Finder.FindOrThrow<OfflineChallenges>().MatchStarted(gameID);
        // An expected rejoin skips the fade. The flag is then cleared, so that the next entry
        // fades again.
        if (!match.ExpectingRejoin)
            yield return MarroCameraFade.GetFadeToBlack();
        match.ExpectingRejoin = false;

        var scene = game.options?.GetValueOrDefault(JYGameOptions.SceneName) ?? SceneNames.Playmat;
        yield return new ChangeScene(scene);
        // CreateMatch needs the new table, so both the model and the active scene must be ready.
        // This loop has no limit of its own; only LongestEntry ends it.
        while (!match.Initialized || Scenes.ActiveName != scene)
            yield return null;

        Finder.FindOrThrow<GameMessageQueueBase>().Observe(gameID);
        Finder.FindOrThrow<VornOfflineMatchProvider>().CreateMatch(SetupOf(game));
    }

    private MatchInitData SetupOf(ActiveGameState game)
    {
        // The local player gets the turn only if the answer holds a state. Without one, both
        // values stay null.
        var setup = new MatchInitData(gameID) { gameState = game.gameState, currentTurnPlayer = game.gameState is null ? null : AccountUtils.GetLocalAccountID() };
        foreach (var player in game.players!)
            setup.AddPlayer(new PlayerMatchInitData(player.username ?? "", player.accountID!));
        setup.AddOption(JYGameOptions.IsTutorial, "False");
        setup.AddOption(JYGameOptions.GameType, JYGameOptions.PBM);
        return setup;
    }
}

/*
 * Points the match model at the game that was found, reports its start to the offline challenges
 * and only then changes the scene.
 */
using System.Collections;
using offlineChallenges;
using Vesk.data;
using Vesk.messages;
using zyv.core;
using zyv.core.commands;
using zyv.core.data;
using zyv.core.match;
using MatchType = zyv.core.match.MatchType;

namespace marro.matchMaking.commands;

/// <summary>Takes the player to a game of turns that was found, unless the player is there already.</summary>
public sealed class PBMMatchFoundCommand(PBMMatchFound message) : Command
{
    public static Command FromMessage(PBMMatchFound message) => new PBMMatchFoundCommand(message);

    protected override IEnumerator execute()
    {
        var match = MatchModel.Find();
        var scenes = DataProvider.Get<SceneChangeModel>();
        // Sitting in another match doesn't stop it: a player at game A is moved to game B. Having
        // B configured while outside a match doesn't either.
        if (scenes.LoadingScene is not null || (scenes.IsInMatch() && match.GameID == message.GameID))
            yield break;

        match.ConfigureMatch(message.GameID!, MatchType.PBM);
        Finder.FindOrThrow<OfflineChallenges>().MatchStarted(message.GameID!);
        // Without options, or without a scene name among them, the scene is Playmat.
        yield return new ChangeScene(message.GameOptions?.GetValueOrDefault(JYGameOptions.SceneName) ?? SceneNames.Playmat);
    }
}

using System.Collections;
using offlineChallenges;
using Vesk.data;
using zyv.core;
using zyv.core.commands;
using zyv.core.data;
using zyv.core.match;
using zyv.core.matchmaking.messages.incoming;
using MatchType = zyv.core.match.MatchType;

namespace marro.matchMaking.commands;

/// <summary>Takes the player to a live match that was found, unless the player is on the way to one.</summary>
public sealed class MatchFoundCommand(MatchFound message) : Command
{
    /// <summary>In seconds. No later match could be entered while this one is.</summary>
    private const float LongestEntry = 30;

    /// <summary>Not quite <see cref="JYGameOptions.GameType"/>: live matches write it large.</summary>
    private const string GameType = nameof(GameType);

    private readonly MatchModel match = MatchModel.Find();
    private bool hasArrived;

    public static Command FromMessage(MatchFound message) => new MatchFoundCommand(message);

    protected override IEnumerator execute()
    {
        var scenes = DataProvider.Get<SceneChangeModel>();
        if (match.EnteringMatch || scenes.LoadingScene is not null || (!scenes.IsInMatch() && match.GameID == message.GameID))
            yield break;

        match.EnteringMatch = true;
        try
        {
            yield return Enter().InterruptAfter(LongestEntry);
        }
        finally
        {
            match.EnteringMatch = false;
        }

        // The table lifts the curtain itself. Whoever never got there must not stay in the dark.
        if (!hasArrived)
            yield return MarroCameraFade.GetFadeFromBlack();
    }

    private IEnumerator Enter()
    {
        var options = message.GameOptions ?? [];

        // First of all: if nobody knows the scene, the player stays where they are.
        var scene = options.GetValueOrDefault(JYGameOptions.SceneName) ?? Finder.FindOrThrow<MatchProvider>().SceneFor(message);
        match.ConfigureMatch(message.GameID!, options.GetValueOrDefault(GameType) == "FriendChallenge" ? MatchType.Friend : MatchType.PBM);
        Finder.FindOrThrow<OfflineChallenges>().MatchStarted(message.GameID!);
        if (!match.ExpectingRejoin && !MarroCameraFade.IsBlack())
            yield return MarroCameraFade.GetFadeToBlack();

        match.ExpectingRejoin = false;
        var change = new ChangeScene(scene);
        yield return change;
        hasArrived = !change.WasRefused;
        while (!match.Initialized)
            yield return null;
    }
}

using System.Collections;
using ravirorade.menus.commands;
using Stage;
using Stage.Animation;
using Stage.UI;
using Vesk;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.account;
using zyv.core.commands;
using zyv.core.data;
using zyv.core.match;
using zyv.core.platform.providers;

namespace ravirorade.menus;

/// <summary>
/// Counts the online games that wait for the player, and comes up while there are any. At a table, that table's own game doesn't count.
/// All badges share what one has learnt, and go by it for as long as the service doesn't answer.
/// </summary>
public sealed class ContinueGamesBadge : VersionedView<AccountProvider>, IOnDeactivated
{
    private const string Visible = "Visible";
    private const int Unknown = -1;
    private const float SecondsBetweenAnswers = 5;

    /// <summary>The player's, by the service's last answer.</summary>
    private static List<SaveMetaData>? games;

    private static int totalGames = Unknown;
    private static int myGames;

    [Authored] internal Animator? ShowContinueAnimator;
    [Authored] internal SceneObject? ContinueCountBacker;
    [Authored] internal Label? ContinueCount;
    [Authored] internal string client = "";

    private Routine? gamesBadgeRoutine;

    static ContinueGamesBadge() => Host.Made += static () => (games, totalGames, myGames, OnlyGame) = (null, Unknown, 0, null);

    /// <summary>The service has told of the player's games.</summary>
    public static bool BadgeUpdated => totalGames > Unknown;

    /// <summary>If just one waits for the player.</summary>
    public static GameID? OnlyGame { get; private set; }

    public static bool HasGames => BadgeUpdated && myGames > 0;

    /// <summary>The service has named it among the player's, and nobody has ended it.</summary>
    public static bool IsUnderWay(GameID game) => games?.Exists(each => each.gameID == game && each.gameResults is null) == true;

    public override void OnActivated()
    {
        Model = AccountProvider.Find();
        base.OnActivated();
    }

    public void OnDeactivated()
    {
        ClearRoutine();

        // So that the next activation begins anew.
        Model = null;
    }

    public void Refresh()
    {
        ClearRoutine();
        gamesBadgeRoutine = StartRoutine(KeepCounting());
    }

    public void SetContinueCount(int myTurn, int total)
    {
        (totalGames, myGames) = (total, myTurn);
        if (ContinueCount.IsLive() && ContinueCountBacker.IsLive())
            ContinueCount.Text = $"{myTurn}";
        ShowContinueAnimator.OrNone()?.SetBool(Visible, HasGames);
    }

    protected override void dirtyUpdate() => Refresh();

    /// <remarks>By the token, since a match on this device may be played in the name of another account.</remarks>
    private static bool IsWaiting(SaveMetaData game) => PlatformProvider.Token?.AccountID is { } player && game.myTurn(new AccountID(player));

    /// <summary>A login that is broken off looks like a refused password. That it is over, the player hears at the next step.</summary>
    private static bool IsSigningIn => CommandRegistry.GetRunningCommands().Any(static command => command is LoginIfNeeded { IsAsking: false });

    private void ClearRoutine()
    {
        gamesBadgeRoutine?.Stop();
        gamesBadgeRoutine = null;
    }

    private IEnumerator KeepCounting()
    {
        // A table hears only after it has loaded which game it is for, and that would count as another one.
        while (Scenes.ActiveName == SceneNames.Playmat && MatchModel.Find().GameID is null)
            yield return null;

        for (var isFailing = false; ;)
        {
            Count();
            while (PlatformProvider.Token is null)
            {
                games = null;
                Count();
                yield return Stage.Wait.Seconds(0.5f);
            }

            var request = new GetReconnectableGames(client) { LogsErrors = !isFailing };
            yield return request;
            isFailing = request.Status().Failed;
            if (!isFailing)
                games = [.. request.Games];
            Count();

            // The first menu gets the player another. A table asks about its own.
            if (Scenes.ActiveName == SceneNames.Menus && !IsSigningIn)
                request.EndLoginIfRefused();
            yield return Stage.Wait.Seconds(SecondsBetweenAnswers);
        }
    }

    /// <remarks>Each time anew, for the player may have become another since the last answer.</remarks>
    private void Count()
    {
        // Whoever sits at a table knows more of its game than that answer, also after leaving.
        games?.RemoveAll(static game => game.gameID == MatchModel.Find().GameID);
        var waiting = games?.FindAll(IsWaiting) ?? [];
        OnlyGame = waiting is [var game] ? game.gameID : null;
        SetContinueCount(waiting.Count, games?.Count ?? Unknown);
    }
}

using System.Collections;
using Stage;
using zyv.core.commands;
using zyv.core.platform;
using zyv.core.platform.providers;

namespace platformCore.scoreboard;

/// <summary>Posts an account's pending events one by one, while that account is logged in. What isn't taken stays for the next flush.</summary>
public sealed class FlushScoreboardEvents(string account, string url, string client) : Command
{
    // A level-up starts several at once, which would each post the same events.
    private static bool isAnyRunning;

    static FlushScoreboardEvents() => Host.Made += static () => isAnyRunning = false;

    /// <summary>The service books an event for the token's account, whoever earned it.</summary>
    private bool IsOwnerLoggedIn =>
        PlatformProvider.Token is var token && token.IsValid()
        && Guid.TryParse(token.AccountID, out var loggedIn) && Guid.TryParse(account, out var owner) && loggedIn == owner;

    protected override IEnumerator execute()
    {
        while (isAnyRunning)
            yield return null;

        isAnyRunning = true;
        try
        {
            var pending = new PendingScores(account);
            foreach (var (evt, delta, count) in pending.All())
            {
                for (var sent = 0; sent < count && IsOwnerLoggedIn; sent++)
                {
                    var post = new PostScoreboardEvent(PlatformProvider.TokenString, url, client, evt, delta);
                    yield return post;
                    if (!post.WasAnswered)
                        yield break;

                    // Nor would it take the others of this kind, of which many may have gathered.
                    if (post.Status().Failed)
                        break;
                    pending.Remove(evt, delta);
                }
            }
        }
        finally
        {
            isAnyRunning = false;
        }
    }
}

/*
 * Sends the whole map, then waits frame by frame until the settings' version changes, the login
 * ends or the time is up. Success is judged by comparing contents, so a new version with other
 * values is a failure.
 */
using System.Collections;
using Stage;
using zyv.core.account;
using zyv.core.commands;
using zyv.core.session;

namespace zyv.core.settings.serverSettings.save;

/// <summary>Has the server keep these settings, and no others, with the player's account. It answers by changing the account.</summary>
public sealed class SaveAccountSettings(AccountProvider accountProvider, IDictionary<int, int> newValue) : Command
{
    private const float SecondsToAnswer = 30;

    private readonly Dictionary<int, int> newValue = new(newValue);

    /// <summary>The account has them now.</summary>
    public bool Success { get; private set; }

    protected override IEnumerator execute()
    {
        var settings = accountProvider.Account.GetOne<ServerSettingsData>();
        Success = Matches(settings);
        // The account holds these settings already, so nothing is sent.
        if (Success)
            yield break;

        // The version is read before writing, so that the answer shows as a difference.
        var (version, due) = (settings.Version, Clock.UnscaledTime + SecondsToAnswer);
        SessionProvider.Find().Write(new SetAccountSettings(newValue));
        while (accountProvider.Initialized && settings.Version == version && !Clock.HasReached(due, Clock.UnscaledTime))
            yield return null;
        Success = accountProvider.Initialized && Matches(settings);
    }

    private bool Matches(ServerSettingsData settings)
    {
        Dictionary<int, int> kept = [];
        settings.GetAll(kept);
        // Both tests are needed: 1=5 and 1=6 have equal counts, but Except leaves a pair.
        return kept.Count == newValue.Count && !kept.Except(newValue).Any();
    }
}

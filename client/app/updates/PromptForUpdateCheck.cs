using System.Collections;
using Stage;
using vorn.src.preferences;
using zyv.core;
using zyv.core.commands;

namespace marro;

/// <summary>
/// The start's look for a newer version. It waits for the player as long as need be, but hardly for a server, and never fails. An answer
/// that comes too late is heard at the next start.
/// </summary>
public sealed class PromptForUpdateCheck : Command
{
    // With the frame in which the limit is noticed, the start loses no more than two seconds.
    private const float MostSeconds = 1.9f;

    protected override IEnumerator execute()
    {
        if (!Finder.TryFind<AutoUpdateCheck>(out var check))
            yield break;

        var reading = check.autoUpdateCheck().WithExceptionHandling();
        CommandUtil.Execute(reading);
        yield return new Until(() => reading.Completed).InterruptAfter(MostSeconds);
        if (!reading.Completed)
            check.TakeLastAnswer();
        if (!check.IsLive() || check.upgradeVersion is null || !(Prefs.ForceUpdatePrompt || check.shouldUpgrade()))
            yield break;

        Prefs.ForceUpdatePrompt.Set(false);
        yield return check.DoUpgrade();
    }
}

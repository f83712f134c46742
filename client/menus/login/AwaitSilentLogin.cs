using System.Collections;
using marro;
using zyv.core.commands;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.commands;

/// <summary>Lets a silent login that is under way come through before the player is asked for anything.</summary>
internal sealed class AwaitSilentLogin : Command
{
    private readonly WaitForAnswer wait = new();

    /// <summary>By the player. The login goes on all the same.</summary>
    public bool IsGivenUp => wait.IsGivenUp;

    protected override IEnumerator execute()
    {
        if (LoginIfNeeded.FindSilent() is not { } silent)
            yield break;

        // No curtain may lie over the terms of use.
        yield return new While(() => silent is { Completed: false, IsAsking: false }).WhilePlayerWaits(wait);
        while (!silent.Completed && !IsGivenUp)
            yield return null;
    }
}

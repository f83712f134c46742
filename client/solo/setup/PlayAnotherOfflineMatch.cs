using System.Collections;
using ravirorade.data;
using ravirorade.match.commands;
using zyv.core;
using zyv.core.commands;

namespace ravirorade.menus.commands;

/// <summary>From the menus to a new game of that kind, through its set-up screen, which still holds what was chosen last.</summary>
/// <param name="matchType">One that the catalogue has a single set-up for.</param>
internal sealed class PlayAnotherOfflineMatch(string matchType) : Command
{
    protected override IEnumerator execute()
    {
        var setup = Finder.FindOrThrow<OfflineMatchesManager>().GetOfflineMatchesOfType(matchType).Single();
        var configuring = new RunConfigureOfflineMatchFlow(new SerializedMatchComponent(setup));
        yield return configuring.ThenMaybe(() => new PlayOfflineMatch(configuring.ConfiguredResult!));
    }
}

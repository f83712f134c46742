using ravirorade.data;
using Stage;
using zyv.core;
using zyv.core.data;

namespace ravirorade.menus.prompts;

/// <summary>Makes a control stand for a set-up of the catalogue, through the <see cref="SubscriptionProvider"/> beside it.</summary>
public sealed class SerializedMatchDataProvider : Component, IOnStarted
{
    [Authored] public string scenarioName = "";

    public void OnStarted()
    {
        var setup = Finder.FindOrThrow<OfflineMatchesManager>().GetMatchInitData(scenarioName)
            ?? throw new KeyNotFoundException($"No catalogue has the set-up \"{scenarioName}\". Check the name on {Name}.");
        Get<SubscriptionProvider>()!.Data = new DataComposition(new SerializedMatchComponent(setup));
    }
}

using ravirorade.match.behaviours;
using Vesk;
using zyv.core;

namespace ravirorade.match.vesk;

/// <summary>Hosts a match by the rules <typeparamref name="T"/>, new or saved.</summary>
public class GenericZOVVeskOfflineMatch<T> : ZOVVeskOfflineMatch where T : Match, new()
{
    public override void Configure(MatchInitData mid)
    {
        matchHub = Finder.FindOrThrow<ZOVMatchHub>();
        var rules = new T();
        configurePlayers(mid);
        rules.SetSaveData(mid.saveData);
        Configure(rules, getLocalPlayerAccountId(mid));

        rules.Configure(mid);
        rules.Start();
        SetupCheats();
        isUnderWay = Failure.Succeeded;
    }

    /// <summary>The last chance to change the seats before the rules see them.</summary>
    protected virtual void configurePlayers(MatchInitData mid) { }
}

using vandry;
using zyv.core.commands;
using zyv.core.data;

namespace zyv.core.match;

/// <summary>The match that the player is in or about to enter. It outlives the changes of scene on the way there.</summary>
public class MatchModel : DataProvider
{
    public static MatchModel Find() => Finder.FindOrThrow<MatchModel>();

    /// <summary>What it takes to reach the table when its scene was opened on its own.</summary>
    public virtual Command BootstrapToPlaymat(Bootstrap bootstrap) => new Noop();
}

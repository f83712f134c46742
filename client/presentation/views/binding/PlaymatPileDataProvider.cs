using Stage;
using zyv.core.match;

namespace marro;

/// <summary>Lets its view show a pile that belongs to no player, such as the deck.</summary>
public class PlaymatPileDataProvider : EntityViewDataProvider
{
    /// <summary>Empty for the playmat itself.</summary>
    [Authored]
    public string pileName = "";

    public override EntityComponent? ProvideData(EntityInitializationContext context)
    {
        if (string.IsNullOrEmpty(pileName))
            return context.entities.Playmat;

        var pile = context.entities.GetPlaymatPile(pileName);
        if (pile is null)
            Log.Error($"Could not find playmat pile {pileName}");
        return pile;
    }
}

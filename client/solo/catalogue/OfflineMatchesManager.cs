using Stage;
using tricks.vesk;
using Vesk;

namespace ravirorade.menus;

/// <summary>The service that menus ask for the games which can be played on this device.</summary>
/// <remarks>It gives the catalogue's own entries: change only a clone.</remarks>
public abstract class OfflineMatchesManager : Component
{
    /// <summary>The names of the <see cref="OfflineMatches{T}"/> among the assets.</summary>
    [Authored] public string[] assetPaths = [];

    protected abstract void loadMatches();

    /// <summary>None if no catalogue knows the save's scenario.</summary>
    public abstract MatchInitData? GetSavedGameMatchInitData(SaveMetaData meta, SaveData save);

    public abstract IReadOnlyList<MatchInitData> GetOfflineMatchesOfType(string type);

    /// <summary>None if no catalogue knows it.</summary>
    public abstract MatchInitData? GetMatchInitData(string? scenarioName);
}

/// <summary>Loads its catalogues once, when it is first asked: the program's start needs none of them.</summary>
public class GenericOfflineMatchesManager<T> : OfflineMatchesManager where T : MatchInitData
{
    private List<OfflineMatches<T>> allOfflineMatches = [];
    private bool isLoaded;

    private List<OfflineMatches<T>> Catalogues
    {
        get
        {
            if (!isLoaded)
                loadMatches();
            isLoaded = true;
            return allOfflineMatches;
        }
    }

    protected override void loadMatches() => allOfflineMatches = OfflineMatchesHelper.loadOfflineMatches<T>(assetPaths);

    public override MatchInitData? GetSavedGameMatchInitData(SaveMetaData meta, SaveData save) =>
        OfflineMatchesHelper.GetSavedGameMatchInitData(Catalogues, meta, save);

    public override IReadOnlyList<MatchInitData> GetOfflineMatchesOfType(string type) => OfflineMatchesHelper.GetOfflineMatchesOfType(Catalogues, type);

    public override MatchInitData? GetMatchInitData(string? scenarioName) => OfflineMatchesHelper.GetMatchInitData(Catalogues, scenarioName);
}

public sealed class TricksOfflineMatchesManager : GenericOfflineMatchesManager<TricksMatchInitData>;

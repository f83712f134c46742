using ravirorade.data;
using ravirorade.match.behaviours;
using Stage;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.data;
using zyv.core.match;
using MatchType = zyv.core.match.MatchType;

namespace Tricks.Older;

/// <summary>
/// Tells the <see cref="MatchModel"/> what is played, as soon as the table knows. The game's own screens never ask that model; the
/// older ones do when they start, and so wait until then.
/// </summary>
internal sealed class MatchIsKnown : Component, IEveryFrame
{
    [Authored] public SceneObject Waiting { get; init; } = null!;

    public void EveryFrame()
    {
        if (Finder.FindOrThrow<ZOVMatchHub>().MatchData is not { } data)
            return;
        MatchModel.Find().ConfigureMatch(data.GetOne<IDComponent<GameID>>().ID, KindOf(data.GetOne<GameOptionsData>()));
        Waiting.IsActive = true;
        enabled = false;
    }

    private static MatchType KindOf(GameOptionsData game) => game switch
    {
        { IsTutorial: true } => MatchType.Tutorial,
        { IsPassAndPlay: true } => MatchType.PassAndPlay,
        { IsOfflineMatch: true } => MatchType.Solo,
        { IsFriend: true } => MatchType.Friend,
        _ => MatchType.PBM,
    };
}

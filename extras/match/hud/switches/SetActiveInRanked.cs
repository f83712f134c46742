using Stage;
using zyv.core.match;
using MatchType = zyv.core.match.MatchType;

namespace marro.match.hud;

/// <summary>Keeps its object either for ranked matches that are played turn by turn, or for all others.</summary>
public sealed class SetActiveInRanked : Component, IOnStarted
{
    [Authored]
    public bool activeInRanked;

    public void OnStarted() => gameObject.IsActive = activeInRanked == (MatchModel.Find().MatchType == MatchType.PBM);
}

using Stage;
using Vesk;

namespace vorn.match;

/// <summary>Where a game may step in to play the turn of a match that lasts days on this device. As it stands it does nothing.</summary>
public class VornOfflineMatchProvider : Component
{
    public virtual void CreateMatch(MatchInitData matchInitData) { }
}

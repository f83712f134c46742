using Vesk.data;
using ravirorade.vesk.data;

namespace Vesk;

// Which kind of game this is, by the options it was configured with.
public partial class Match
{
    public string MatchType => Option(JYGameOptions.MatchType, "Unknown");

    public virtual bool IsTutorial => IsOfType(ZOVMatchTypes.TutorialType);
    public virtual bool IsPassAndPlay => IsOfType(ZOVMatchTypes.PassAndPlayType);

    /// <summary>Whether the players take turns over days.</summary>
    public virtual bool IsPBM => Option(JYGameOptions.IsPBM, "false") == "True";

    /// <summary>So is a match that doesn't say.</summary>
    public virtual bool IsSolo => Option(JYGameOptions.MatchType, ZOVMatchTypes.SoloType) == ZOVMatchTypes.SoloType;
    public virtual bool IsFriend => IsOfType(ZOVMatchTypes.FriendType);
    public virtual bool IsLive => IsOfType(ZOVMatchTypes.LiveType);
    public virtual bool IsCampaign => IsOfType(ZOVMatchTypes.ChallengeType);

    public bool IsAIOnly => !matchInitData.players.Exists(player => player.isHuman);

    private bool IsOfType(string type) => Option(JYGameOptions.MatchType, "") == type;

    private string Option(string name, string defaultValue) => GameOptions?.GetValueOrDefault(name) ?? defaultValue;
}

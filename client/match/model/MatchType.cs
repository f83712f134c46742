namespace zyv.core.match;

/// <summary>The kinds of match. Saved games are listed under these names.</summary>
public enum MatchType
{
    /// <summary>On a server, turn by turn over days.</summary>
    PBM,
    Tutorial,
    Solo,
    Friend,

    /// <summary>Several people who share the device.</summary>
    PassAndPlay,
}

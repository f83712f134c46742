namespace marro.src.match;

/// <inheritdoc/>
public interface IPauseCommandQueue : vorn.match.IPauseCommandQueue;

/// <summary>For scenes that name the queue of the older intake. It is the one that the game's own intake uses.</summary>
public class MatchCommandQueue : vorn.match.MatchCommandQueue;

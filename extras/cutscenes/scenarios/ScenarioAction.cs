using Stage;
using Vesk;
using Action = Vesk.actions.Action;

namespace marro;

/// <summary>
/// A node of a scripted match that is put together in a scene. Whoever starts the match asks the root once for its action, and plays
/// that. This base itself has none.
/// </summary>
public class ScenarioAction : Component
{
    public virtual Action GetAction(Match match) => throw new NotSupportedException("Please override me!");
}

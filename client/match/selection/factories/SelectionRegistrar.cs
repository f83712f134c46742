using Stage;

namespace zyv.core.match.selection;

/// <summary>Gives the <see cref="Selection"/> on its object the card game's factory.</summary>
public class SelectionRegistrar : Component, IOnStarted
{
    public void OnStarted() => Get<Selection>()!.OverrideFactory(new VeskSelectionNodeFactory());
}

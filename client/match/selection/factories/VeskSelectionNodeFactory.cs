using zyv.core.session;

namespace zyv.core.match.selection;

/// <summary>The card game's factory: answers go to the scene's match, whatever other writers there are.</summary>
public class VeskSelectionNodeFactory : SelectionNodeFactory
{
    public override ISessionWriter SessionWriter => Finder.TryFind<VeskMatch>() ?? base.SessionWriter;
}

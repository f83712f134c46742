using jy.selection;
using Networking.selection.targetinformation;
using zyv.core.session;

namespace zyv.core.match.selection;

/// <summary>The card game's factory: answers go to the scene's match, whatever other writers there are.</summary>
public class VeskSelectionNodeFactory : SelectionNodeFactory
{
    public VeskSelectionNodeFactory() => AddStep<EntityGroupingTargetInformation>((info, mayCancel, root, parent, subsequent) =>
        new EntityGroupingTargetNode(this, info, mayCancel, root, parent, subsequent));

    public override ISessionWriter SessionWriter => Finder.TryFind<VeskMatch>() ?? base.SessionWriter;
}

using System.Collections;
using marro;
using Stage;

namespace ravirorade.camera;

/// <summary>What the table's input and the hand-over know of a camera that the player can move. A scene has at most one.</summary>
public abstract class BaseCameraManager : Component, IVornDragHandler, IVornHoverHandler, IVornScrollHandler
{
    public virtual int Priority => 1;

    public abstract bool HandleDrag(UnitView view);

    public abstract bool HandleEnvironmentDrag(Transform trans);

    public abstract void StartDrag(Vector2 pressPos);

    public abstract void OnDrag(Vector2 pressPos);

    public abstract void EndDrag();

    public abstract bool HandleScroll(float scrollDelta);

    public abstract bool BlocksHover();

    /// <summary>Glides to what was saved under the tag; none means "default". Ends at once if nothing was.</summary>
    public abstract IEnumerator LoadPosition(string? positionTag = null);
}

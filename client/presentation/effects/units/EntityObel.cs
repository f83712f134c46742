using Stage;

namespace marro;

/// <summary>Beside a path, it does something with the flying card when a waypoint that is wired to it is reached.</summary>
public class EntityObel : Component
{
    private static readonly IReadOnlyList<string> validMethods = [nameof(OnWaypointReached)];

    /// <summary>A path sets it to the card that it carries.</summary>
    [Authored]
    public ObelView? view;

    public void Init(ObelView v) => view = v;

    public virtual void OnWaypointReached() { }

    /// <summary>The names of the methods that a waypoint may be wired to.</summary>
    public virtual IReadOnlyList<string> GetValidMethods() => validMethods;
}

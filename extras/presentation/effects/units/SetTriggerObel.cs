using Stage;

namespace marro;

/// <summary>Sets a trigger of the flying card's animator when its waypoint is reached, to turn it over on the way, say.</summary>
public class SetTriggerObel : EntityObel
{
    [Authored]
    public string trigger = "";

    public override void OnWaypointReached() => view.OrNone()?.PlayTrigger(trigger);
}

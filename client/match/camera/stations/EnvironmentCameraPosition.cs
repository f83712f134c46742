using Stage;

namespace marro;

/// <summary>A station: a place from which an <see cref="EnvironmentCameraManager"/> can show the table.</summary>
public class EnvironmentCameraPosition : Component, LocalData<string>
{
    /// <summary>Without one, the camera looks at the point of the table that lies straight ahead of the station.</summary>
    [Authored]
    public Transform? lookAt;

    /// <summary>Whether the player may pan and zoom here.</summary>
    [Authored]
    public bool CanDrag;

    /// <summary>Seconds that the way here takes.</summary>
    [Authored]
    public float transitionDuration = 1;

    /// <summary>In degrees; 0 is the manager's default.</summary>
    [Authored]
    public float fieldOfView;

    [Authored]
    public string positionID = "";

    /// <summary>When the player gets the camera back from here, it stays over this part of the table.</summary>
    [Authored]
    public bool canTransitionToEnvironment;

    /// <summary>What is saved here is forgotten as soon as the player moves the camera.</summary>
    [Authored]
    public bool revertOnMovement;

    public virtual string GetKey() => positionID;
}

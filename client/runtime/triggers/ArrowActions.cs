using Vesk.json;
using Vesk.utils.ids;
using Vesk.utils.localization;

namespace Networking.eventtriggers.clientactions;

/// <summary>Points at entities, to explain something.</summary>
public class ShowArrow : ClientAction
{
    [JsonName("entityIDs")] public List<EntityID> entityIDs = [];
    [JsonName("handle")] public ArrowID? Handle;
    [JsonName("additionalParams")] public string? AdditionalParams;
    [JsonName("label")] public LocalizableText? Label;
    [JsonName("waitMilliseconds")] public long WaitMilliseconds;

    /// <summary>Empty when the message has none, or null in its place.</summary>
    [JsonName("kwargs")] public Dictionary<string, string> Kwargs { get => field ??= []; set; }

    public IReadOnlyList<EntityID> EntityIDs => entityIDs;
}

/// <summary>Takes an arrow away again.</summary>
public class HideArrow : ClientAction
{
    [JsonName("handle")] public ArrowID? Handle;
}

/// <summary>Goes on when the player presses a mouse button.</summary>
public class WaitForMouse : ClientAction;

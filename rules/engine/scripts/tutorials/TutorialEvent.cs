using Networking.eventtriggers.clientactions;
using Vesk.attributes;
using Vesk.json;

namespace Vesk.networking;

/// <summary>Steps of a tutorial, for the client to show in this order. The rules don't wait for it.</summary>
public class TutorialEvent : ClientAction
{
    [JsonName("tutorialActions")] public List<MutableAttributes> tutorialActions = [];
}

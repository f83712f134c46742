using Networking.clientevents;

namespace marro.match.hud;

/// <summary>The player is about to choose what to draw.</summary>
public class PreDrawSelection : ClientEvent;

/// <summary>The player has picked one of several named answers.</summary>
public class CustomChoiceSelected(string key, int choice) : ClientEvent
{
    public string Key { get; } = key;

    public int Choice { get; } = choice;
}

/*
 * Matches a client event by its type alone, so null or another type fails.
 */
using Networking.clientevents;
using Networking.eventtriggers;

namespace marro.match.hud;

/// <summary>Waits for a <see cref="PreDrawSelection"/>.</summary>
public class PreDrawSelectionTrigger : ClientTrigger
{
    protected override bool matches(ClientEvent? clientEvent) => clientEvent is PreDrawSelection;
}

using Networking.selection.messages;

/// <summary>Asks whether the player redraws the opening hand.</summary>
public class MulliganChoiceRequired : SelectionMessage;

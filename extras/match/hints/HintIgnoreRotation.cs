using Stage;

namespace marro;

/// <summary>Marks a hint that isn't meant to turn with its card. It is a note to whoever builds the template; no code asks for it.</summary>
public sealed class HintIgnoreRotation : Component;

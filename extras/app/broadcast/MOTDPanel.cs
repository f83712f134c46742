using Stage;

namespace marro;

/// <summary>Marks where a scene shows the message of the day.</summary>
public sealed class MOTDPanel : Component;

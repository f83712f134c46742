using Stage;

namespace marro;

/// <summary>Marks an object as an icon of the table, for whoever looks for these.</summary>
public sealed class RaidUIIcon : Component;

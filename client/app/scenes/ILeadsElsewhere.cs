namespace zyv.core;

/// <summary>A command that may take the player to another scene. Notices wait for its end: one that came up meanwhile would go with the old scene.</summary>
public interface ILeadsElsewhere;

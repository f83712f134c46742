using Stage;

namespace ravirorade.wyl;

/// <summary>On a view: when it is held, the first view that was spawned for it and can be shown large is shown in its place.</summary>
public sealed class WylOnChildren : Component;

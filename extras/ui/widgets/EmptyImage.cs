using Stage.UI;

namespace zyv.core.ui;

/// <summary>The client's own name for a graphic that catches pointers and shows nothing.</summary>
public sealed class EmptyImage : HitArea;

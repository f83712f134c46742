using Stage.UI;

namespace zyv.core.input;

/// <summary>The client's own name for the engine's button.</summary>
public class ZYVButton : Button;

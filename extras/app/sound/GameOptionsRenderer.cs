namespace marro;

/// <summary>A dialog with nothing but the two switches.</summary>
public sealed class GameOptionsRenderer : MuteOptionsRenderer;

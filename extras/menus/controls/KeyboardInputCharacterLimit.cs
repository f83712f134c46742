using Stage;

namespace marro;

/// <summary>Only marks a field whose length is limited. The limit itself is the field's <see cref="Stage.UI.TextField.MaxLength"/>.</summary>
public sealed class KeyboardInputCharacterLimit : Component;

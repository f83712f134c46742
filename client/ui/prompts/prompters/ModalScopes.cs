using Stage;

namespace zyv.core.ui.prompt.prompts;

/// <summary>The five scopes that flows choose from, lowest first.</summary>
public sealed class ModalScopes : Component
{
    [Authored]
    public ModalScope? BehindUI;

    /// <summary>The menus that fill the window.</summary>
    [Authored]
    public ModalScope? Menus;

    /// <summary>The settings, and what opens from them.</summary>
    [Authored]
    public ModalScope? Settings;

    /// <summary>Questions, messages and summaries.</summary>
    [Authored]
    public ModalScope? Modal;

    /// <summary>Spinners that outlast a change of scene.</summary>
    [Authored]
    public ModalScope? Curtain;

    public static ModalScopes Find() => Finder.FindOrThrow<ModalScopes>();
}

/// <summary>Lets a scene object name a scope.</summary>
public sealed class ModalScopeReference : Component
{
    [Authored]
    public ModalScope? scope;
}

namespace zyv.core.ui.prompt;

/// <summary>The options of one display. A display without any has both.</summary>
public sealed class ScopedPromptDisplayData(bool showModalBG, bool syncInputLayerToScope)
{
    /// <summary>The prompter's background is wanted while this prompt is the current one.</summary>
    public bool ShowModalBG { get; } = showModalBG;

    /// <summary>The template's input contexts move to the layer of the prompter's scope.</summary>
    public bool SyncInputLayerToScope { get; } = syncInputLayerToScope;
}

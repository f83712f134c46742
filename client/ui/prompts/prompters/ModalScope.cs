using Stage;

namespace zyv.core.ui.prompt.prompts;

/// <summary>Names a place for prompts, and orders such places.</summary>
public interface IPromptScope : IComparable;

/// <summary>A layer of prompts. Those of one scope wait for each other; those of a higher one lie on top and get the keys.</summary>
public sealed class ModalScope : Asset, IPromptScope
{
    /// <summary>For a prompt that goes to the scene's default prompter.</summary>
    public const ModalScope? None = null;

    /// <summary>The layer of its prompts' input contexts.</summary>
    public int layer;

    public int CompareTo(object? other) => other is ModalScope scope ? layer.CompareTo(scope.layer) : 1;
}

using Stage;
using Stage.UI;

namespace zyv.core.ui.zelu.inputfield;

/// <summary>Keeps emoji and all else beyond the Basic Multilingual Plane out of the field beside it, while it is enabled.</summary>
public sealed class Utf16BmpValidator : Component, IOnStarted, IOnDestroyed
{
    private TextField? input;

    public void OnStarted()
    {
        input = this.GetComponentOrThrow<TextField>();
        input.Validator = Check;
    }

    public void OnDestroyed()
    {
        if (input?.Validator?.Target == this)
            input.Validator = null;
    }

    private char Check(string text, int position, char character) => enabled && char.IsSurrogate(character) ? '\0' : character;
}

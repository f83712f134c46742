using System.Collections;
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;

namespace Tricks.Prompts;

/// <summary>Come below a spinner after a while: a wheel that turns on and on without a word looks as if the game were stuck.</summary>
internal sealed class LateWords : Component, IOnStartedRoutine
{
    private const float SecondsWithout = 3;

    [Authored] private SceneObject words = null!;

    /// <summary>Out of the wait.</summary>
    [Authored]
    public SceneObject? Way { get; init; }

    public SceneObject Build(string text = "common.waiting")
    {
        words = new SceneObject("Words", active: false) { Texts.Fitted(text, Letters.Body.In(Palette.Porcelain), Alignment.Centre) };
        Way?.IsActive = false;
        return new SceneObject("When it takes long")
        {
            new VerticalLayout { Spacing = 18, Alignment = Alignment.Centre, ExpandsWidth = false }, this, words.Localized(), Way is null ? Array.Empty<SceneObject>() : [Way],
        };
    }

    public IEnumerator OnStarted()
    {
        yield return Wait.RealSeconds(SecondsWithout);
        words.IsActive = true;
        Way?.IsActive = true;
    }
}

using System.Collections;
using Stage;
using Stage.UI;

namespace ravirorade.match.tutorial;

/// <summary>Dims all but one part of the screen. Each such focus has a dimming layer of its own, and they fade into one another.</summary>
public sealed class TutorialFocusManager : Component
{
    public const float MAX_ALPHA = 0.5f;

    [Authored]
    public TutorialFocus[] Focuses = [];

    /// <summary>In seconds.</summary>
    [Authored]
    public float fadeTime = 1;

    /// <summary>Gives the identifier of the new focus, or an empty text: for whoever brings that part to the front.</summary>
    [Authored]
    public readonly WiredEvent<string> onFocusChanged = new();

    private TutorialFocus? previousFocus;
    private TutorialFocus? currentFocus;
    private Routine? fade;

    /// <summary>An identifier that no entry has changes nothing.</summary>
    public void Focus(string? identifier)
    {
        if (Array.Find(Focuses, focus => focus.identifier == identifier) is { } found)
            ChangeTo(found);
    }

    public void Unfocus() => ChangeTo(null);

    private void ChangeTo(TutorialFocus? focus)
    {
        if (focus == currentFocus)
            return;

        // A fade that ran on would fight the new one, and one that is only stopped would leave its older layer half dark.
        fade?.Stop();
        Dim(previousFocus, 0);
        (previousFocus, currentFocus) = (currentFocus, focus);
        fade = StartRoutine(Fade());
        onFocusChanged.Raise(focus?.identifier ?? "");
    }

    private IEnumerator Fade()
    {
        for (var elapsed = 0f; elapsed < fadeTime && !Clock.SkipsAnimations; elapsed += Clock.FrameTime)
        {
            Show(elapsed / fadeTime);
            yield return null;
        }
        Show(1);

        void Show(float way)
        {
            Dim(previousFocus, 1 - way);
            Dim(currentFocus, way);
        }
    }

    private static void Dim(TutorialFocus? focus, float share) => focus?.canvas.OrNone()?.Alpha = share * MAX_ALPHA;

    public sealed class TutorialFocus
    {
        [Authored]
        public string identifier = "";

        [Authored]
        public CanvasGroup? canvas;
    }
}

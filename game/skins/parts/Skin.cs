using Stage;
using Stage.Animation;
using Stage.UI;

namespace Tricks.Skins;

/// <summary>
/// Lets the parts of a control follow its state. Each mood glides between 0 and 1, and the parts that were tied to it go along:
/// <code>new Skin().Shows(Mood.Hovered, glow).Moves(Mood.Pressed, face, down: 4)</code>
/// </summary>
internal sealed class Skin : Component, IOnControlChanged, IOnActivated
{
    [Authored] private readonly List<Tie> ties = [];
    private readonly float[] amounts = new float[Moods.All.Length];
    private readonly Tween?[] glides = new Tween?[Moods.All.Length];
    private ControlState? shown;
    private int activatedInFrame = int.MaxValue - 1;

    // What a screen sets while it opens is there from the first picture on: no switch slides over before the player's eyes.
    private bool IsNew => shown is null || !IsActiveAndEnabled || Clock.FrameNumber <= activatedInFrame + 1;

    /// <summary>The change gets the part and how far the mood holds. It must not capture any part itself, or copies would share it.</summary>
    public Skin Changes<T>(Mood mood, T part, Action<T, float> change) where T : Component
    {
        ties.Add(new Tie<T>(mood, part, change));
        change(part, 0);
        return this;
    }

    public Skin Shows(Mood mood, Graphic part) => Changes(mood, part, static (part, amount) => part.Alpha = amount);

    public Skin Hides(Mood mood, Graphic part) => Changes(mood, part, static (part, amount) => part.Alpha = 1 - amount);

    public Skin Dims(CanvasGroup body) => Changes(Mood.Disabled, body, static (body, amount) => body.Alpha = Scalar.Lerp(1, 0.45f, amount));

    public Skin Tints(Mood mood, Graphic part, Colour colour)
    {
        var rest = part.Colour;
        return Changes(mood, part, (part, amount) => part.Colour = Colour.Lerp(rest, colour, amount));
    }

    public Skin Moves(Mood mood, RectangleTransform part, float right = 0, float down = 0)
    {
        var rest = part.AnchoredPosition;
        return Changes(mood, part, (part, amount) => part.AnchoredPosition = rest + new Vector2(right, -down) * amount);
    }

    public Skin Grows(Mood mood, Transform part, float scale) =>
        Changes(mood, part, (part, amount) => part.LocalScale = Vector3.One * Scalar.Lerp(1, scale, amount));

    public void OnControlChanged(ControlState state)
    {
        foreach (var mood in Moods.All)
        {
            if (IsNew || shown?.Has(mood) != state.Has(mood))
                Glide(mood, state.Has(mood) ? 1 : 0);
        }
        shown = state;
    }

    void IOnActivated.OnActivated() => activatedInFrame = Clock.FrameNumber;

    private void Glide(Mood mood, float goal)
    {
        glides[(int)mood]?.Stop();
        if (IsNew || !ties.Exists(tie => tie.Mood == mood))
        {
            Show(mood, goal);
            return;
        }
        var seconds = mood == Mood.Pressed ? 0.06f : 0.12f;
        glides[(int)mood] = this.Tween(() => amounts[(int)mood], amount => Show(mood, amount), goal, seconds).Unscaled();
    }

    private void Show(Mood mood, float amount)
    {
        amounts[(int)mood] = amount;
        foreach (var tie in ties)
        {
            if (tie.Mood == mood)
                tie.Show(amount);
        }
    }

    private abstract class Tie(Mood mood)
    {
        public Mood Mood => mood;

        public abstract void Show(float amount);
    }

    private sealed class Tie<T>(Mood mood, T part, Action<T, float> change) : Tie(mood) where T : Component
    {
        public override void Show(float amount)
        {
            if (part.IsLive())
                change(part, amount);
        }
    }
}

using Stage;
using Stage.Animation;
using Stage.UI;
using Tricks.Motion;

namespace Tricks.Skins;

/// <summary>
/// Lets the parts of a control follow its state. Each mood glides between 0 and 1, and the parts that were tied to it go along:
/// <code>new Skin().Shows(Mood.Hovered, glow).Moves(Mood.Pressed, face, down: 4)</code>
/// </summary>
internal sealed class Skin : Component, IOnControlChanged, IOnActivated, IOnDeactivated
{
    [Authored] private readonly List<Tie> ties = [];
    [Authored] private readonly Dictionary<Mood, bool> insisted = [];
    private readonly float[] amounts = new float[Moods.All.Length];
    private readonly float[] goals = new float[Moods.All.Length];
    private readonly Tween?[] glides = new Tween?[Moods.All.Length];
    private ControlState state;
    private int? activatedInFrame;

    // What a screen sets while it opens is there from the first picture on: no switch slides over before the player's eyes.
    private bool IsNew => activatedInFrame is not { } frame || Clock.FrameNumber <= frame + 1;

    /// <summary>The change gets the part and how far the mood holds. It must not capture any part itself, or copies would share it.</summary>
    public Skin Changes<T>(Mood mood, T part, Action<T, float> change) where T : Component
    {
        ties.Add(new Tie<T>(mood, part, change));
        change(part, 0);
        return this;
    }

    public Skin Shows(Mood mood, Graphic part) => Changes(mood, part, static (part, amount) => part.Alpha = amount);

    public Skin Hides(Mood mood, Graphic part) => Changes(mood, part, static (part, amount) => part.Alpha = 1 - amount);

    public Skin Dims(CanvasGroup body) =>
        Changes(Mood.Disabled, body, static (body, amount) => (body.Alpha, body.BlocksRays) = (Scalar.Lerp(1, 0.45f, amount), amount == 0));

    /// <summary>A new coat that is seen only in one mood.</summary>
    public Panel Coat(Mood mood, PanelLook look)
    {
        var coat = Parts.Coat(look);
        Shows(mood, coat);
        return coat;
    }

    /// <summary>One shape with a look for each of some moods. Where several hold, the last one wins.</summary>
    public Coats Coats(PanelLook rest, params ReadOnlySpan<(Mood Mood, PanelLook Look)> looks)
    {
        var coats = new Coats();
        coats.Add(rest);
        foreach (var (mood, look) in looks)
        {
            var index = coats.Count;
            coats.Add(look);
            Changes(mood, coats, (coats, amount) => coats.Show(index, amount));
        }
        return coats;
    }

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

    /// <summary>Whether it shows that mood, or is on its way there.</summary>
    public bool Has(Mood mood) => insisted.TryGetValue(mood, out var holds) ? holds : state.Has(mood);

    /// <summary>Shows a mood, or doesn't, whatever the control says. None leaves it to the control again.</summary>
    public void Insist(Mood mood, bool? holds)
    {
        if (holds is null)
            insisted.Remove(mood);
        else
            insisted[mood] = holds.Value;
        Follow(mood);
    }

    public void OnControlChanged(ControlState newState)
    {
        state = newState;
        foreach (var mood in Moods.All)
            Follow(mood);
    }

    void IOnActivated.OnActivated() => activatedInFrame = Clock.FrameNumber;

    void IOnDeactivated.OnDeactivated() => activatedInFrame = null;

    private void Follow(Mood mood)
    {
        var (index, goal) = ((int)mood, Has(mood) ? 1f : 0f);
        if (!IsNew && goals[index] == goal)
            return;
        goals[index] = goal;
        glides[index]?.Stop();
        if (IsNew || !IsTied(mood))
            Show(mood, goal);
        else
            glides[index] = Glide(mood, goal);
    }

    private bool IsTied(Mood mood) => ties.Exists(tie => tie.Mood == mood);

    private Tween Glide(Mood mood, float goal)
    {
        var timing = mood == Mood.Pressed ? Timing.ButtonSinks : Timing.Hover;
        return this.Tween(() => amounts[(int)mood], amount => Show(mood, amount), goal, timing.Seconds).With(timing.Easing).Unscaled();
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

/*
 * Builds a card halo that shows three strengths of hint through animator flags and reports when it
 * has faded out. Each call to Build makes a new scene object with its own view and animator, while
 * the controller in Strengths is shared by them. A flag switched on lights the halo; switching it
 * off leads to "Out", whose clip tells the view that the hint is over.
 */
using marro;
using Stage;
using Stage.Animation;
using Tricks.Look;
using Tricks.Table;
using static marro.HintManager;

namespace Tests.table.hints;

/// <summary>A hint view as a game would make it: a halo round its card, which says when it has gone out.</summary>
internal static class Glow
{
    /// <summary>
    /// The strongest flag wins: Hinted needs Strong off, and Weak needs both others off. "Dark"
    /// makes no callback, unlike "Out".
    /// </summary>
    private static readonly AnimatorController Strengths = new AnimatorController()
        .State("Dark", Light(0, seconds: 0))
        .State("Out", Light(0).Call<HintView, string>(static (hint, strength) => hint.OnHintCompleteOnStrength(strength), Strong))
        .State(Weak, Light(0.4f)).State(Hinted, Light(1)).State(Strong, Light(1, size: 1.06f))
        .GoFromAnywhere(Strong, When.On(Strong))
        .GoFromAnywhere(Hinted, When.On(Hinted), When.Off(Strong))
        .GoFromAnywhere(Weak, When.On(Weak), When.Off(Hinted), When.Off(Strong))
        .Go(Weak, "Out", When.Off(Weak)).Go(Hinted, "Out", When.Off(Hinted)).Go(Strong, "Out", When.Off(Strong));

    public static HintView Build()
    {
        var view = new HintView();
        _ = new SceneObject("Glow")
        {
            new Animator { Controller = Strengths }, new ObelView(), view,
            new SceneObject("Light")
            {
                new Transform { LocalEuler = new Vector3(90, 0, 0), LocalScale = Vector3.One / 100 },
                new SceneObject("Halo")
                {
                    new PanelRenderer { Size = CardLook.Size, Look = CardRenderer.HaloOf(Palette.BrassLight, width: 2), SortingOrder = TableLayers.OnCards },
                },
            },
        };
        return view;
    }

    /// <summary>
    /// The path must match the names that Build gives its objects.
    /// </summary>
    private static Clip Light(float alpha, float size = 1, float seconds = 0.2f) => new Clip().On("Light/Halo").At(seconds).Alpha(alpha).Scale(size);
}

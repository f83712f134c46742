/*
 * Builds every button as a tree of scene objects held together by one Skin, which changes coats,
 * positions and visibility as the control's mood changes. Long and Disc prepare words or an icon
 * and hand them to Build, which stacks a lower edge, a face that sinks when pressed, and the
 * content. Words is the flat variant, without face or edge. Both paths end in Parts.Control, a
 * focus ring and a double-click guard. ThatCanWait is applied afterwards, to a finished long
 * button.
 */
using Stage;
using Stage.UI;
using Tricks.Look;

namespace Tricks.Skins;

/// <summary>
/// The game's buttons. Each is built round the control that it is given, or round a new one:
/// <code>Buttons.Brass("Start", new Button().Calls(setup, static setup => setup.Start()))</code>
/// </summary>
internal static class Buttons
{
    private static readonly PanelLook Shine = PanelLook.Plain(Palette.Hex(0xfff6dc).At(0.8f), Paints.Round);

    /// <summary>The main action; a screen has only one.</summary>
    public static SceneObject Brass(string words, Button? control = null, string? icon = null) =>
        Long(ButtonLook.Brass, words, icon, control).Sized(200, 54);

    public static SceneObject Plain(string words, Button? control = null, string? icon = null) =>
        Long(ButtonLook.Plain, words, icon, control).Sized(170, 46);

    /// <summary>
    /// The look decides more than colour here: Build compares it with ButtonLook.Danger to set
    /// IsFinal on the double-click guard.
    /// </summary>
    public static SceneObject Danger(string words, Button? control = null, string? icon = null) =>
        Long(ButtonLook.Danger, words, icon, control).Sized(170, 46);

    public static SceneObject OnTable(string words, Button? control = null, string? icon = null) =>
        Long(ButtonLook.OnTable, words, icon, control).Sized(150, 42);

    /// <summary>
    /// Depth sets both how far the lower edge shows and how far the face sinks, so this copy of the
    /// look shortens both to 3.
    /// </summary>
    public static SceneObject Round(string icon, Button? control = null) =>
        Disc(ButtonLook.Plain with { Depth = 3 }, icon, 24, control).Sized(42, 42);

    public static SceneObject RoundOnTable(string icon, Button? control = null) => Disc(ButtonLook.OnTable, icon, 28, control).Sized(48, 48);

    /// <summary>
    /// The strip of shine keeps 26 clear on the left and on the right, which is more than the 42 of
    /// this disc, so Shines is off.
    /// </summary>
    public static SceneObject RoundBrass(string icon, Button? control = null) =>
        Disc(ButtonLook.Brass with { Depth = 3, Shines = false }, icon, 22, control).Sized(42, 42);

    /// <summary>Words alone, for the side ways of a screen: "Forgot your password?".</summary>
    public static SceneObject Link(string words, Button? control = null) =>
        Words(words, Letters.Text(16, FontWeight.SemiBold).In(Paints.Teal), control ?? new Button()).Sized(260, 32);

    /// <summary>A <see cref="Link"/> for the lacquer, of any control that is pressed.</summary>
    public static SceneObject LinkOnTable(string words, Selectable? control = null) =>
        Words(words, Letters.Text(15, FontWeight.Medium).In(Palette.Hex(0xdce8e4)), control ?? new Button()).Sized(80, 32);

    /// <summary>Lets a long button wait with a spinner before its words: see <see cref="Waiting"/>. Gives it a canvas group.</summary>
    public static SceneObject ThatCanWait(this SceneObject button)
    {
        // Taken from the button's present height, so size the button first: a Brass one of 54 gets
        // a spinner of 38.
        var spinner = Marks.Spinner(((RectangleTransform)button.transform).Height - 16);
        spinner.IsActive = false;
        // Only Long lays its content out with a HorizontalLayout, so this is for long buttons and
        // not for discs or links.
        button.Its(out HorizontalLayout content);
        // Looked up before the spinner joins the content, so that it can only be the button's own
        // icon. It is null for a button with words alone.
        var icon = content.GetBelow<Image>(includeInactive: true)?.gameObject;
        content.gameObject.Add(spinner).transform.MoveFirst();
        return button.With(new Waiting { Spinner = spinner, Icon = icon, Lock = button.Get<CanvasGroup>() ?? button.Add<CanvasGroup>() });
    }

    /// <summary>
    /// Tints its ground with the text's own colour, at 0.1 when hovered and 0.14 when pressed, so a
    /// new text style needs no looks of its own.
    /// </summary>
    private static SceneObject Words(string words, TextStyle style, Selectable control)
    {
        var skin = new Skin();
        return Parts.Control(words, control, skin,
                new SceneObject("Ground") { skin.Coat(Mood.Hovered, Tint(0.1f)), skin.Coat(Mood.Pressed, Tint(0.14f)) },
                new SceneObject("Words") { Place.Fill(10, 0, 10, 0), Texts.Fitted(words, style) })
            .With(Parts.Focus(skin, Paints.RoundRing)).With(new DoubleClickGuard.Guarded());

        PanelLook Tint(float strength) => PanelLook.Plain(style.Colour.At(strength), Paints.Round);
    }

    private static SceneObject Long(ButtonLook look, string words, string? icon, Button? control)
    {
        var content = new SceneObject("Content") { new HorizontalLayout { Padding = new Border(14, 0), Spacing = 10, Alignment = Alignment.Centre } };
        var iconSize = MathF.Round(look.Words.Size * 1.15f);
        // The icon goes in before the words because the layout places children in their order. Its
        // side follows the text: words of size 20 get an icon of 23.
        if (icon is not null)
            content.Add(new SceneObject("Icon") { IconOf(look, icon), LayoutElement.Fixed(iconSize, iconSize) });
        content.Add(new SceneObject("Words") { Texts.Fitted(words, look.Words) });
        return Build(words, look, control, content);
    }

    private static SceneObject Disc(ButtonLook look, string icon, float iconSize, Button? control) =>
        Build(icon, look, control, new SceneObject("Icon") { Place.Centre(iconSize, iconSize), IconOf(look, icon) });

    private static Image IconOf(ButtonLook look, string icon) => Parts.Icon(icon, look.IconColour ?? look.Words.Colour);

    private static SceneObject Build(string name, ButtonLook look, Button? control, SceneObject content)
    {
        // Made ahead of the tree, because the skin must hold the same two objects that are placed
        // in it below.
        var (face, lowerEdge) = (Place.Fill(), Parts.Coat(look.LowerEdge));
        var skin = new Skin().Moves(Mood.Pressed, face, down: look.Depth).Hides(Mood.Disabled, lowerEdge)
            .Changes(Mood.Pressed, lowerEdge, static (edge, amount) => edge.enabled = amount < 1);
        var top = new SceneObject("Face") { face, skin.Coats(look.Rest, (Mood.Hovered, look.Hovered), (Mood.Pressed, look.Pressed)) };
        // Added to the face before the content is, so that words and icon lie over the shine.
        if (look.Shines)
        {
            var shine = Parts.Coat(Shine);
            skin.Hides(Mood.Pressed, shine);
            top.Add(new SceneObject("Shine") { Place.AlongTop(2, y: 4, left: 26, right: 26), shine });
        }

        // An ink outline and the ring become one line, round the lower edge too; a brass one stays whole.
        var ring = look == ButtonLook.OnTable ? Place.Fill(-1) : Place.Fill(0, 0, 0, -look.Depth);
        // Looks are compared as a whole: a copy of Danger altered by "with" would no longer count
        // as final, nor an altered OnTable get the wider ring.
        return Parts.Control(name, control ?? new Button(), skin,
            new SceneObject("Lower edge") { Place.Fill(0, look.Depth, 0, -look.Depth), lowerEdge },
            top.With(content))
            .With(Parts.Focus(skin, Paints.RoundRing, ring)).With(new DoubleClickGuard.Guarded { IsFinal = look == ButtonLook.Danger });
    }
}

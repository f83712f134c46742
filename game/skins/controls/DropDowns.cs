/*
 * Builds drop-downs in two styles, boxed and bare, round a DropDown control that is told which
 * label is its caption and which object is its list. Both styles take a list of their own from
 * List, which starts inactive and holds a sheet, one row made by Row, and a scroll bar. Caption
 * and list must be assigned to the control and also placed in the tree, or the control would work
 * on pieces that nobody sees. HighlightTick gives the rows their sound when keys move the
 * highlight.
 */
using Stage;
using Stage.Input;
using Stage.UI;
using Tricks.Look;
using static Tricks.Skins.Paints;

namespace Tricks.Skins;

/// <summary>For more choices than a stepper should have.</summary>
internal static class DropDowns
{
    private static readonly PanelLook Box = Inked(Paper, 10, 2.2f);
    private static readonly PanelLook BoxHovered = Inked(Palette.Hex(0xfff3d6), 10, 2.2f);
    private static readonly PanelLook Ring = FocusRing(10);
    private static readonly PanelLook RowHovered = PanelLook.Plain(Palette.Hex(0xf3e8cd), 8);
    private static readonly PanelLook RowChosen = PanelLook.Plain(Palette.Chosen, 8);
    private static readonly PanelLook RowMarked = Lined(null, 8, new Edge(1.4f, Palette.BrassDark));

    public static PanelLook Sheet { get; } = Inked(Paper, 12, 2.2f) with { Shadows = [SmallShadow] };

    public static SceneObject Of(string[] options, DropDown? control = null)
    {
        // The pivot lies in the arrow's middle because the skin mirrors it there; with another
        // pivot it would jump aside as it turns.
        var (dropDown, arrow) = (control ?? new DropDown(), Place.Right(12, 0, 20, 20).WithPivot(0.5f, 0.5f));
        // Flips the arrow through its height: the scale runs from 1 at amount 0, through 0 at a
        // half, to -1 when fully on.
        var skin = new Skin().Changes(Mood.On, arrow, static (arrow, amount) => arrow.LocalScale = new Vector3(1, 1 - 2 * amount, 1));
        dropDown.Caption = Texts.Fitted("", Letters.Body, Alignment.Left);
        dropDown.List = List();
        dropDown.Options = options;

        return Parts.Control("Drop-down", dropDown, skin,
                new SceneObject("Box") { skin.Coats(Box, (Mood.Hovered, BoxHovered)) },
                new SceneObject("Words") { Place.Fill(14, 0, 38, 0), dropDown.Caption },
                new SceneObject("Arrow") { arrow, Parts.Icon("down", Palette.Ink) })
            .With(Parts.Focus(skin, Ring), dropDown.List).Sized(180, 38);
    }

    /// <summary>For the lacquer: an icon and the chosen option, without a box.</summary>
    public static SceneObject OnTable(string icon, DropDown dropDown)
    {
        // The link is made with empty words only to get its label, which then serves as the
        // caption.
        var piece = Buttons.LinkOnTable("", dropDown).Named("Drop-down").Its(out Label caption);
        (dropDown.Caption, dropDown.List) = (caption, List());
        caption.Alignment = Alignment.Left;
        // The icon becomes a sibling of the caption, not its child. It spans 12 to 30 from the
        // left, and the caption starts at 38.
        caption.gameObject.At(Place.Fill(38, 0, 8, 0)).transform.Parent!.gameObject.Add(Marks.Icon(icon, 18, Palette.Brass).At(Place.Left(12, 0, 18, 18)));
        return piece.With(dropDown.List).Sized(136, 32);
    }

    public static SceneObject Row()
    {
        var tick = Parts.Icon("tick", Palette.Ink);
        var skin = new Skin().Shows(Mood.On, tick);
        // A chosen row under the pointer keeps its chosen colour and gains the outline of
        // RowMarked, which has no fill to cover it.
        return Parts.Control("Option", new DropDownRow(), skin,
            new SceneObject("Ground")
            {
                Place.Fill(0, 1, 0, 1), skin.Coat(Mood.Hovered, RowHovered), skin.Coat(Mood.On, RowChosen), skin.Coat(Mood.Hovered, RowMarked),
            },
            new SceneObject("Words") { Place.Fill(8, 0, 30, 0), Texts.Fitted("", Letters.Body, Alignment.Left) },
            new SceneObject("Tick") { Place.Right(8, 0, 18, 18), tick }).With(new HighlightTick()).Sized(168, 36);
    }

    /// <summary>Keys move the highlight of an open list and not the selection, so no event tells a row of them.</summary>
    private sealed class HighlightTick : Component, IOnControlChanged
    {
        /// <summary>
        /// Null until the first report, so a row that is already highlighted when it first hears of
        /// its state stays silent.
        /// </summary>
        private bool? wasHighlighted;

        public void OnControlChanged(ControlState state)
        {
            // Only a step from false to true sounds, and only by keys; from null or from true
            // nothing plays.
            if (state.IsHovered && wasHighlighted == false && Devices.IsSteeringByKeys)
                GameSounds.Play(GameSounds.Hover);
            wasHighlighted = state.IsHovered;
        }
    }

    private static SceneObject List() => new("List", active: false)
    {
        new RectangleTransform(), new Panel(Sheet), Row(), Lists.Bar().At(Place.AlongRight(10, x: 6, top: 10, bottom: 10)),
    };
}

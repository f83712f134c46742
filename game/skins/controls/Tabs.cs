/*
 * Builds a row of toggles that share one group. Of joins each toggle to the group, gives it an
 * equal share of the width and collects the focus rings, to lay them over the finished tabs. Each
 * tab has its own skin, which drives both its body and the ring outside it.
 */
using Stage;
using Stage.UI;
using Tricks.Look;
using static Tricks.Skins.Paints;

namespace Tricks.Skins;

/// <summary>Toggles of one group in a groove, all of one width. The first is chosen unless another one is on.</summary>
internal static class Tabs
{
    private static readonly PanelLook Groove = Inked(Palette.Hex(0xead9b3), Round, 2.2f);
    private static readonly PanelLook Hovered = PanelLook.Plain(Colour.White.At(0.55f), Round);
    private static readonly PanelLook Chosen = Inked(BrassFill, Round, 2.6f);
    private static readonly PanelLook Ring = FocusRing(Round, inside: 2);

    public static SceneObject Of(params (string Words, Toggle Control)[] tabs)
    {
        var group = new ToggleGroup();
        var rings = new List<SceneObject>();
        var piece = new SceneObject("Tabs") { new RectangleTransform(), Parts.Coat(Groove), group };
        foreach (var (index, (words, toggle)) in tabs.Index())
        {
            var skin = new Skin();
            toggle.Group = group;
            piece.Add(Tab(words, toggle, skin).At(Share(index, tabs.Length)));
            rings.Add(Parts.Focus(skin, Ring, Share(index, tabs.Length)));
        }
        // By now the toggles have all joined the group. Without the check on length, an empty row
        // would fail at tabs[0].
        if (tabs.Length > 0 && !tabs.Any(tab => tab.Control.IsOn))
            tabs[0].Control.IsOn = true;

        // Last, so that no neighbour covers a ring.
        piece.Add(rings);
        return piece.Sized(124 * tabs.Length, 42);
    }

    private static SceneObject Tab(string words, Toggle toggle, Skin skin)
    {
        var label = Texts.Fitted(words, Letters.Display(18).In(Palette.Hex(0x5d4a24)));
        // Tints keeps the label's present colour as the one to return to, so that must be set
        // before.
        skin.Tints(Mood.On, label, Palette.Ink);
        return Parts.Control(words, toggle, skin,
            new SceneObject("Light") { Place.Fill(4), skin.Coat(Mood.Hovered, Hovered) },
            new SceneObject("Brass") { skin.Coat(Mood.On, Chosen) },
            new SceneObject("Words") { Place.Fill(12, 0, 12, 0), label });
    }

    /// <summary>
    /// Anchors are fractions of the parent: the second of three tabs spans 1/3 to 2/3. As an int,
    /// count would round these down.
    /// </summary>
    private static RectangleTransform Share(int index, float count) =>
        new() { AnchorMin = new Vector2(index / count, 0), AnchorMax = new Vector2((index + 1) / count, 1), SizeDelta = Vector2.Zero };
}

using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;
using Vesk.utils.localization;

namespace Tricks.Table;

/// <summary>Names the stretches of the ring's sockets, with a notch between two of them; the one that the player has reached is lit.</summary>
internal sealed class BandNames : Component
{
    private const float NameRadius = 224;
    private const float NotchRadius = 217;
    private const float NameWidth = 118;

    private static readonly Colour Unlit = Palette.Hex(0xbcd0cd);
    private static readonly PanelLook Notch = PanelLook.Plain(Palette.Brass.At(0.8f), Paints.Round);

    private readonly List<(Label Name, int FewestTricks)> shown = [];

    public static SceneObject Build() => new("Bands") { Place.Fill(), new BandNames() };

    public void Show(IReadOnlyList<ScoreBand> bands, int tricksInRound)
    {
        shown.Clear();
        foreach (var old in transform.Children.ToArray())
            old.gameObject.DestroyNow();

        for (var index = 0; index < bands.Count; index++)
        {
            var (name, fewest) = bands[index];
            var most = index + 1 < bands.Count ? bands[index + 1].FewestTricks - 1 : tricksInRound;
            // No socket stands for no tricks at all.
            AddName(name, fewest, TrickRing.DirectionOf((Math.Min(Math.Max(fewest, 1), most) + most) / 2f, tricksInRound));
            if (index > 0)
                AddNotch(TrickRing.DirectionOf(fewest - 0.5f, tricksInRound));
        }
        if (shown is [.., var (highest, _)])
            AddHeading(highest.Rectangle.AnchoredPosition);
    }

    public void Light(int tricks)
    {
        var reached = shown.FindLastIndex(band => band.FewestTricks <= tricks);
        for (var index = 0; index < shown.Count; index++)
            shown[index].Name.Colour = index == reached ? Palette.BrassLight : Unlit;
    }

    private void AddName(string name, int fewestTricks, Vector2 direction)
    {
        // Towards the top and bottom of the ring, a name's corner is nearer to the teeth than its middle.
        var (x, y) = direction * (NameRadius + 6 * Math.Abs(direction.Y));
        var label = Texts.Fitted(name, Letters.Display(17).In(Unlit), Alignment.Left);
        gameObject.Add(new SceneObject(name) { Place.Centre(NameWidth, 28, x + NameWidth / 2, -y), label });
        shown.Add((label, fewestTricks));
    }

    /// <summary>The opponent's first tricks lie beside the highest name, and it isn't meant for them.</summary>
    private void AddHeading(Vector2 highestName) => gameObject.Add(new SceneObject("Heading")
    {
        Place.Centre(NameWidth, 22, highestName.X, -highestName.Y - 23),
        Texts.Fitted(L.LT("table.bands"), Letters.Text(13).In(Palette.QuietOnLacquer), Alignment.Left),
    });

    private void AddNotch(Vector2 direction)
    {
        var place = Place.Centre(16, 1.8f, direction.X * NotchRadius, -direction.Y * NotchRadius);
        place.LocalRotation = Quaternion.FromEuler(0, 0, Vector2.SignedAngle(Vector2.Right, direction));
        gameObject.Add(new SceneObject("Notch") { place, Parts.Coat(Notch) });
    }
}

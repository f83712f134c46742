using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;

namespace Tricks.Table;

/// <summary>
/// Names the stretches of the ring's sockets, with a notch between two of them; the one that the player has reached is lit. It is unseen
/// until a lesson fades it in: in play, the opponent's first pips would lie beside "Greedy".
/// </summary>
internal sealed class BandNames : Component
{
    private const float NameRadius = 224;
    private const float NotchRadius = 217;
    private const float NameWidth = 118;
    private const float NoteBelow = 19;

    private static readonly Colour Unlit = Palette.Hex(0xbcd0cd);
    private static readonly PanelLook Notch = PanelLook.Plain(Palette.Brass.At(0.8f), Paints.Round);

    private readonly List<(Label Name, int FewestTricks)> shown = [];

    /// <summary>Under the lit name. Without it the names are read as a verdict, and as the opponent's too.</summary>
    [Authored] private Label note = null!;

    public static SceneObject Build()
    {
        var bands = new BandNames { note = Texts.Fitted("table.sofar", Letters.Text(13).In(Palette.BrassLight), Alignment.Left) };
        return new SceneObject("Bands")
        {
            Place.Fill(), bands, new CanvasGroup { Alpha = 0 }, new SceneObject("Note") { Place.Centre(NameWidth, 22), bands.note }.Localized(),
        };
    }

    public void Show(IReadOnlyList<ScoreBand> bands, int tricksInRound)
    {
        shown.Clear();
        foreach (var old in transform.Children.Where(child => child != note.transform).ToArray())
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
    }

    public void Light(int tricks)
    {
        var reached = shown.FindLastIndex(band => band.FewestTricks <= tricks);
        for (var index = 0; index < shown.Count; index++)
            shown[index].Name.Colour = index == reached ? Palette.BrassLight : Unlit;

        note.enabled = reached >= 0;
        if (note.enabled)
            note.Rectangle.AnchoredPosition = shown[reached].Name.Rectangle.AnchoredPosition + Vector2.Down * NoteBelow;
    }

    private void AddName(string name, int fewestTricks, Vector2 direction)
    {
        // Towards the top and bottom of the ring, a name's corner is nearer to the teeth than its middle.
        var (x, y) = direction * (NameRadius + 6 * Math.Abs(direction.Y));
        var label = Texts.Fitted(name, Letters.Display(17).In(Unlit), Alignment.Left);
        gameObject.Add(new SceneObject(name) { Place.Centre(NameWidth, 28, x + NameWidth / 2, -y), label });
        shown.Add((label, fewestTricks));
    }

    private void AddNotch(Vector2 direction)
    {
        var place = Place.Centre(16, 1.8f, direction.X * NotchRadius, -direction.Y * NotchRadius);
        place.LocalRotation = Quaternion.FromEuler(0, 0, Vector2.SignedAngle(Vector2.Right, direction));
        gameObject.Add(new SceneObject("Notch") { place, Parts.Coat(Notch) });
    }
}
